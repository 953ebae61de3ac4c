import type { Refusal } from './readAnswer';

/** The texts for a failed order, if the service sends none of its own. */

export const PAYMENT_ERROR_MESSAGE = `Não conseguimos confirmar seu pagamento com este Cartão.

Você pode:

• Usar outro cartão de crédito

• Escolher outra forma de pagamento

• Entrar em contato com o seu banco`;

export const GATEWAY_ERROR_MESSAGE = `Verifique as informações do cartão e tente novamente.

Se o problema persistir, escolha outra forma de pagamento.`;

export const paymentMethodErrorMessageDefault =
  'Não foi possível processar o seu pedido. Tente novamente ou escolha outra forma de pagamento.';

/** The order's answer got lost, and the order isn't in the list. It may only be late. */
export const ORDER_NOT_FOUND = 'Não recebemos a confirmação do seu pedido, e ele ainda não aparece em Pedidos.';

/** The order's answer got lost, and the list of orders couldn't be loaded. */
export const ORDER_UNKNOWN =
  'Não recebemos a confirmação do seu pedido, e não conseguimos conferir se ele foi feito. Confira sua conexão.';

/** The order may still succeed. Another order would pay for the same items twice. */
export const ORDER_UNDER_WAY = `Um pagamento destes itens ainda está em andamento, e não sabemos como ele vai terminar.

Não pague de novo agora: se der certo, o pedido aparece em Pedidos em alguns minutos.`;

const cardBlockedMsg = 'O cartão está bloqueado no momento. Verifique com seu banco!';
const instabilityMsg = 'Estamos com uma instabilidade. Por favor tente novamente dentro de algus minutos.';
const paymentRefusedMsg = 'O pedido foi negado pelo emissor do cartão. Por favor entre em contato com seu banco!';

/** The reasons for a refusal in the card's first test, by the gateway's code. Other codes don't stop the order. */
export const preAuthErrorMsgs: Record<string, string> = {
  2: cardBlockedMsg,
  5: cardBlockedMsg,
  6: 'Seu cartão está com a data de validade expirada. Por favor entre em contato com seu banco!',
  8: 'O Número do cartão possui um erro. Por favor cheque e corrija os dados inseridos!',
  9: instabilityMsg,
  12: 'O cartão não possui saldo suficiente. Por favor, verifique seu saldo e tente novamente!',
  24: 'O dado do CVV está incorreto. Por favor, verifique e tente novamente!',
  32: instabilityMsg,
  ...Object.fromEntries([10, 14, 20, 22, 23, 25, 27, 31].map((code) => [code, paymentRefusedMsg])),
};

/** The reasons why a payment can't start. */
export const INCOMPLETE = {
  method: {
    code: 'INVALID_PAYMENT_METHOD',
    name: 'Usuario chegou a essa tela sem selecionar um método de pagamento. Esse é um erro inesperado',
    message: 'Você precisa selecionar um método de pagamento válido, por favor tente novamente mais tarde.',
    shouldRefreshApp: true,
  },
  items: { code: 'NO_ITEMS', message: 'Selecione ao menos um débito para realizar o pagamento' },
  fee: {
    code: 'UNKNOWN_FEE',
    message: 'Ainda não conseguimos calcular a tarifa do seu pedido. Tente novamente em alguns instantes.',
  },
  vehicle: {
    code: 'OTHER_VEHICLE',
    message: 'Seu veículo atual mudou depois que você abriu este pedido. Confira qual é o veículo e comece de novo.',
    shouldRefreshApp: true,
  },
  installments: { code: 'NO_INSTALLMENTS', message: 'Escolha a quantidade de parcelas' },
  shares: { code: 'INVALID_SHARES', message: 'Cada cartão precisa pagar ao menos R$ 1,00.' },
  payer: { code: 'NO_PAYER', message: 'Faltam dados de quem paga. Volte e preencha todos os campos.' },
  ownerDocument: { code: 'NO_OWNER_DOCUMENT', message: 'Informe o CPF ou CNPJ do proprietário do veículo.' },
  renavam: { code: 'NO_RENAVAM', message: 'Informe o Renavam do veículo.' },
  email: { code: 'NO_EMAIL', message: 'Informe seu e-mail.' },
  connection: { code: 'OFFLINE', message: 'Você está sem conexão. Confira sua internet e tente de novo.' },
} satisfies Record<string, Refusal>;
