export const getFirstName = (fullName = '') => fullName.trim().split(/\s+/)[0] ?? '';

/** The two names that payment services ask for. They take no empty one. */
export const getFirstAndLastNameByCompleteName = (fullName: string) => {
  const names = fullName.trim().split(/\s+/);
  return { firstName: names[0] || 'FirstNameNotprovided', lastName: names.at(-1) || 'LastNameNotprovided' };
};

export const capitalize = (text = '') => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** A first name and at least one more, both of two letters or more. What comes after them doesn't matter. */
export const validateName = (name: string) => /^[a-zÀ-ú][a-zÀ-ú'-]+\s[a-zÀ-ú][a-zÀ-ú\s'-]/i.test(name);
