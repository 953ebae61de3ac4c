/** A page gets its messages while it is open; it has no token, and nothing to ask for. */
export const getDeviceToken = async () => '';

export const onDeviceTokenChange = () => undefined;

export const requestPushPermission = async () => false;
