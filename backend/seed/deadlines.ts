import type { OrderDeadlineInfos } from '../../src/api/orders/order.ts';
import { bringsDocument } from '../../src/api/orders/orderKind.ts';

/** The steps of an order and how long they take. They depend on whether it brings the vehicle's document and pays fines. */
export const deadlinesOf = (mainService = '', hasFines: boolean): OrderDeadlineInfos => {
  const hasDocument = bringsDocument(mainService);
  const steps = [
    {
      icon: 'Relogio',
      title: 'Análise do Tarvio',
      description: 'Assim que o seu pagamento é aprovado, quitamos os débitos do pedido em até 1 dia útil.',
      boldDescription: 'O comprovante fica aqui no aplicativo.',
    },
    ...(hasFines
      ? [
          {
            icon: 'Multa',
            title: 'Baixa das multas',
            description: 'O órgão que aplicou cada multa pode levar até 5 dias úteis para dar baixa nela.',
          },
        ]
      : []),
    hasDocument
      ? {
          icon: 'CRLV',
          title: 'Emissão do CRLV digital',
          description: 'Com tudo quitado, o Detran emite o documento em até 3 dias úteis.',
          boldDescription: 'Avisamos você assim que ele chegar.',
        }
      : {
          icon: 'Acerto',
          title: 'Baixa no Detran',
          description: 'Os débitos deixam de aparecer no Detran em até 3 dias úteis.',
        },
  ];
  for (const [index, step] of steps.entries()) step.title = `${index + 1}. ${step.title}`;
  return {
    title: hasDocument ? 'Confira as etapas até o seu documento' : 'Confira as etapas da baixa dos débitos',
    steps,
  };
};
