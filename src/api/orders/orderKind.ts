/** What an order is mainly about (`main_service`). The service may know more kinds than the app. */
export type OrderKind =
  | 'ASSISTENCIA'
  | 'DPVAT'
  | 'DÉBITOS'
  | 'ECRLV'
  | 'IPVA'
  | 'LICENCIAMENTO'
  | 'LICENCIAMENTO_SEM_ECRLV'
  | 'MULTA'
  | 'MULTA_RENAINF';

const BRING_DOCUMENT: string[] = ['ECRLV', 'LICENCIAMENTO'] satisfies OrderKind[];

/** True if orders of this kind end with a new document for the vehicle. */
export const bringsDocument = (kind: string) => BRING_DOCUMENT.includes(kind);
