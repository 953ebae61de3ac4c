/** The legal texts that people accept, each with the key that callers use. */
export const legalDocuments = {
  termsOfUse: { title: 'Termos de Uso', file: 'termos-de-uso' },
  policyPrivacy: { title: 'Política de Privacidade', file: 'politica-de-privacidade' },
  sharingTerm: { title: 'Termo de Consentimento', file: 'termo-de-consentimento' },
};

export type LegalDocument = keyof typeof legalDocuments;
