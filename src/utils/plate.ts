/** Both the older form (ABC1234) and the Mercosul one (ABC1D23). */
export const plateIsValid = (plate?: string | null) => /^[a-z]{3}\d\w\d{2}$/i.test(plate ?? '');

const LENGTH = 7;

/** The characters of a text that a plate can have. People also type and paste spaces and hyphens. */
export const toPlate = (text: string) => text.replaceAll(/[^a-z\d]/gi, '').slice(0, LENGTH);
