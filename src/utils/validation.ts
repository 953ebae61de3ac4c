const WORD = String.raw`[^\s@"<>()[\]\\,;:.]+`;
const WORDS = new RegExp(`^${WORD}(\\.${WORD})*$`);
const QUOTED = /^".+"$/;
const DOMAIN = /^(\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,})$/i;

const splitAddress = (address: string) => {
  const at = Math.max(0, address.lastIndexOf('@'));
  return [address.slice(0, at), address.slice(at + 1)] as const;
};

/** Any well-formed e-mail address. */
export const validateEmail = (value: unknown) => {
  const [name, domain] = splitAddress(String(value));
  return (WORDS.test(name) || QUOTED.test(name)) && DOMAIN.test(domain);
};

/** An address that an account can have: the services refuse accents in its first word. */
export const isValidEmail = (email: string) => {
  const [name, domain] = splitAddress(email);
  return WORDS.test(name) && !/^[^.]*[çÀ-ú]/.test(name) && DOMAIN.test(domain);
};
