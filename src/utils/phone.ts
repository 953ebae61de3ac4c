export const onlyDigits = (text: string) => text.replaceAll(/\D/g, '');

/** Up to nine digits without the area code, formatted while the person types: "98765-4321". */
export const formatMobileNumber = (digits: string) => {
  const cut = digits.length > 8 ? 5 : 4;
  return digits.length > cut ? `${digits.slice(0, cut)}-${digits.slice(cut)}` : digits;
};

/** "(11) 98765-4321", always on one line. Special characters prevent a break at the space and at the hyphen. */
export const formatPhone = (phone: string) =>
  `(${phone.slice(0, 2)})\u00A0${formatMobileNumber(phone.slice(2)).replace('-', '-\u2060')}`;
