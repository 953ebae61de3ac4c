/** Customers' questions about the 24-hour assistance. The prices are those of the monthly plans. */
export const assistFaq = (price100km: string, price300km: string) => [
  {
    title: 'Como eu chamo a assistência?',
    body: 'Abra a aba Serviços e toque em "Chamar assistência" no cartão do seu plano. Você fala com a central e ela envia o prestador até onde você estiver.',
  },
  {
    title: 'Quem pode chamar a assistência?',
    body: 'Qualquer pessoa que esteja dirigindo o veículo. O plano é da placa, não do motorista.',
  },
  {
    title: 'Quais são as formas de pagamento?',
    body: 'Cartão de crédito ou boleto. A cobrança é mensal, sempre no dia em que você fez o primeiro pagamento.',
  },
  {
    title: 'Quem pode contratar a Assistência 24h do Tarvio?',
    body: 'Maiores de 18 anos com CNH válida e um cartão com limite suficiente. Atendemos motos, carros e SUVs.',
  },
  {
    title: 'Quais serviços cada plano oferece?',
    body: `Plano 100km: ${price100km}
2 guinchos por ano, de até 100km cada, e 2 serviços extras por ano.

Plano 300km: ${price300km}
3 guinchos por ano, de até 300km cada, e 3 serviços extras por ano.

Os serviços extras são: chaveiro, pane seca, troca de pneu, carga de bateria e retirada do veículo de subsolo ou garagem.`,
  },
  {
    title: 'A partir de quando posso usar o plano?',
    body: 'Depois de 48 horas úteis, contadas da confirmação do primeiro pagamento.',
  },
  {
    title: 'Como funciona o cancelamento?',
    body: 'Você pode cancelar quando quiser, e o plano vale até o fim do mês já pago. Depois de três cancelamentos, não é possível contratar o plano de novo.',
  },
  {
    title: 'Como é contada a quilometragem do guincho?',
    body: `Somamos três trajetos: do prestador até você, de você até o destino, e do destino de volta até onde o prestador aceitou o chamado.

O que passar do seu plano é cobrado à parte:
Guincho extra, com 40km inclusos: R$120,00 para veículos leves, R$150,00 para médios e R$170,00 para utilitários.
Quilômetro extra: R$2,10 para veículos leves e R$3,00 para utilitários, vans e picapes.
Hora parada e pernoite no pátio: R$80,00.`,
  },
  {
    title: 'Posso pagar com cartão ou PIX?',
    body: 'Sim. Você pode pagar com cartão de crédito ou PIX, nas mesmas condições.',
  },
  {
    title: 'Como eu mudo de plano?',
    body: 'Na tela do seu plano, toque em "Quero falar sobre meu plano". Nosso atendimento faz a troca pela conversa.',
  },
];
