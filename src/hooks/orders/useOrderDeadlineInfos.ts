import { useQuery } from '@tanstack/react-query';

import type { OrderDeadlineInfos } from '@/api/orders/order';
import { ordersClient } from '@/api/orders/ordersClient';
import { reportError } from '@/platform/crashReporter';

/**
 * The steps of an order for one kind of service, with their times. If the service can't be reached, it returns the steps
 * for fines.
 */
export const useOrderDeadlineInfos = (mainService: string, hasDebits: boolean) => {
  const query = useQuery({
    queryKey: ['OrderDeadlineInfos', mainService, hasDebits],
    queryFn: () =>
      ordersClient.getOrderDeadlineInfos(mainService, hasDebits, { useCase: 'UPDATE_VEHICLE' }).catch((error) => {
        reportError('Error get order deadline infos', error);
        throw error;
      }),
    // If the person comes back later, the service may give the right steps for their order.
    retryOnMount: true,
  });
  return { ...query, data: query.data ?? (query.isError ? defaultOrderDeadlineInfos : undefined) };
};

export const defaultOrderDeadlineInfos: OrderDeadlineInfos = {
  title: 'Confira as etapas do pagamento e da baixa dos débitos',
  steps: [
    {
      icon: 'Relogio',
      title: '1. Análise do Tarvio',
      description:
        'Após a busca dos boletos das multas junto aos órgãos autuadores e a aprovação do seu pagamento ao Tarvio, quitamos todos os débitos do seu pedido.',
      boldDescription: 'Você receberá o comprovante deste pagamento por e-mail.',
    },
    {
      icon: 'Cidade',
      title: '2. Acompanhamento da baixa das multas',
      description:
        'Após a compensação do pagamento e a liquidação dos débitos junto aos órgãos autuadores é necessário aguardar a baixa das multas. Esta etapa pode levar alguns dias.',
      boldDescription:
        'Não se preocupe, avisaremos você por email em cada uma dessas etapas do seu pedido. Você também poderá acompanhar tudo aqui no aplicativo.',
    },
  ],
};
