export const getFirstName = (fullName = '') => fullName.trim().split(/\s+/)[0] ?? '';
