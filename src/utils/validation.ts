const LOCAL_PART = /^[^\s@"<>()[\]\\,;:.çÀ-ú]+(\.[^\s@"<>()[\]\\,;:.]+)*$/;
const DOMAIN = /^(\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,})$/i;

export const isValidEmail = (email: string) => {
  const at = email.lastIndexOf('@');
  return LOCAL_PART.test(email.slice(0, at)) && DOMAIN.test(email.slice(at + 1));
};

/** Both the older form (ABC1234) and the Mercosul one (ABC1D23). */
export const isValidPlate = (plate: string) => /^[a-z]{3}\d[a-z\d]\d{2}$/i.test(plate);
