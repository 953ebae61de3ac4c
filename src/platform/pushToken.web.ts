/** A page gets its messages while it is open. It has no token and needs no permission. */
export const getDeviceToken = async () => '';

export const onDeviceTokenChange = () => undefined;

export const requestPushPermission = async () => false;
