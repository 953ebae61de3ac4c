/** Both the older form (ABC1234) and the Mercosul one (ABC1D23). */
export const plateIsValid = (plate?: string | null) => /^[a-z]{3}\d\w\d{2}$/i.test(plate ?? '');
