/** Why the services refuse a plate, in their own words and form. */
export type Refusal = { status: number; body: object };

const refusal = (status: number, code: string, title: string, msg: string): Refusal => ({
  status,
  // Look-ups have the text inside the error, and saves have it beside the error.
  body: { error: { code, user_error: { title, msg } }, user_error_title: title, user_error_msg: msg },
});

const STATES = [
  { label: 'São Paulo', value: 'SP' },
  { label: 'Paraná', value: 'PR' },
  { label: 'Minas Gerais', value: 'MG' },
  { label: 'Rio de Janeiro', value: 'RJ' },
  { label: 'Santa Catarina', value: 'SC' },
];

export const refusals = {
  stateNotServed: refusal(404, 'STATE_NOT_ALLOWED', 'Estado não atendido', 'Ainda não atendemos veículos da Bahia.'),
  renavamNeeded: refusal(303, 'NOT_FOUND_INFORM_RENAVAM', 'Precisamos de mais dados', 'Informe o RENAVAM do veículo.'),
  limitReached: refusal(
    403,
    'FORBIDDEN',
    'Limite de consultas',
    'Você chegou ao limite de consultas de placa por hoje.',
  ),
  stateNeeded: { status: 412, body: { error: { code: 'REQUEST_UF', extra_args: { options: STATES } } } },
  failure: { status: 500, body: {} },
  notFound: refusal(
    404,
    'NOT_FOUND',
    'Veículo não encontrado',
    'Não encontramos um veículo com esta placa. Confira e tente de novo.',
  ),
};
