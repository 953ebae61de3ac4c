import type { RefiDTO } from '@/api/loans/refi';
import type { ProposalDetails } from '@/api/loans/simulation';
import { services } from '@/api/serviceClient';
import { path } from '@/platform/http';
import { asNeeded } from '@/platform/needs';
import type { Position } from '@/platform/position';

const PARTNER = '/refi-service/v1/partner/sim';

export type SimLoan = Extract<RefiDTO, { partner: 'SIM' }>;

export type SimProposal = {
  user: {
    name: string;
    cpf: string;
    phone: string;
    email: string;
    birthDate: string;
    incomeAmount: number;
    equityValue: number;
    document: Record<'number' | 'dateIssue' | 'federationUnitIssue' | 'nameIssuingAgency', string>;
    address: Record<'zipcode' | 'address' | 'number' | 'complement' | 'neighborhood' | 'city' | 'state', string>;
  } & Record<
    | 'professionalType'
    | 'profession'
    | 'motherName'
    | 'gender'
    | 'maritalStatus'
    | 'nationality'
    | 'birthState'
    | 'birthCity',
    string
  >;
  proposalDetails: ProposalDetails;
  bank: Record<'bank' | 'agency' | 'account' | 'accountDigit', string>;
};

export type SimFileType =
  | 'DOC_IDENTIDADE_FRENTE'
  | 'DOC_IDENTIDADE_VERSO'
  | 'CRLV'
  | 'FOTO_MOTOR_VEICULO'
  | 'FOTO_TRASEIRA_VEICULO'
  | 'DOC_SELFIE';

/** Files for a proposal, with data about the device as their signature. */
export type SimFileInput = {
  proposalId: string;
  /** The borrower's CPF. */
  document: string;
  signature: {
    OSMobile: string;
    OSMobileVersion: number | string;
    /** A new one for each request. */
    UUID: string;
    geoLocation: Position;
    mobileModel: string;
  };
  files: { data: string; fileName: string; type: SimFileType; name: string }[];
};

const LOAN = { tracing: false, needs: { partner: 'string', status: 'string' } } as const;

/** Photos and documents may have up to 80 MB together. */
const LONGEST_UPLOAD = 300_000;

/** Choices from SIM's lists. Its proposals take only texts, also where a list has numbers. */
const CHOICES = {
  user: {
    maritalStatus: 'string?',
    profession: 'string?',
    birthState: 'string?',
    birthCity: 'string?',
    document: { federationUnitIssue: 'string?' },
  },
  bank: { bank: 'string?' },
};

export const simClient = {
  createProposal: async (proposal: SimProposal) => {
    const body = asNeeded(JSON.parse(JSON.stringify(proposal)), CHOICES);
    return (await services.post<SimLoan>('/refi-service/v1/refi/sim', body, LOAN)).data;
  },

  /** A test of how the service works for apps that check its answers. The form gets its list from another request. */
  tryCheckedList: async () => {
    await services.get<{ label: string; value: string }[]>(`${PARTNER}/marital-status`, {
      tracing: false,
      headers: { 'x-tarvio-use-case': 'ZODIOS' },
      needs: [{ label: 'string', value: 'string' }],
    });
  },

  /** SIM sends the borrower a code by SMS. */
  sendToken: async ({ cpf = '', userPhone = '', externalId = '' }: SimLoan) => {
    const address = path`/send-token?cpf=${cpf}&phone=${userPhone}&proposal=${externalId}`;
    await services.get(PARTNER + address, { tracing: false });
  },

  validateToken: async (code: string, proposal = '') => {
    await services.post(`${PARTNER}/token-validate`, { code, proposal }, { tracing: false });
  },

  sendFiles: async (input: SimFileInput, signal?: AbortSignal) =>
    (await services.post<SimLoan>(`${PARTNER}/files`, input, { ...LOAN, timeout: LONGEST_UPLOAD, signal })).data,

  /** The contract of the person's proposal, as a web page. It is never cached, so the person signs the current version. */
  fetchContractSummary: async () =>
    (await services.get<string>(`${PARTNER}/contract-summary`, { tracing: false, needs: 'string', cache: 'no-store' }))
      .data,
};
