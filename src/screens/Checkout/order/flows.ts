import { createContext, use } from 'react';

import type { UseCase } from '@/api/tracing/useCases';

/** The differences between the checkout in steps and the checkout on one page. */
export type CheckoutFlow = {
  isInSteps: boolean;
  /** The loader's texts while the order is being placed, shown one after the other. */
  loaderTexts: string[];
  /** The name of the flow when the person's data are loaded again after an error. */
  refreshUseCase: UseCase;
};

export const STACK: CheckoutFlow = {
  isInSteps: true,
  loaderTexts: [
    'Buscando dados do seu veículo',
    'Analisando as informações da placa',
    'Licencie seu veículo sem sair de casa',
    'Pague seus débitos em até 12x',
  ],
  refreshUseCase: 'REFRESH_USER_AND_VEHICLE_INFOS_CREDIT_CARD',
};

export const ONE_PAGE: CheckoutFlow = {
  isInSteps: false,
  loaderTexts: [
    'Buscando dados do seu veículo',
    'Pague no PIX, boleto parcelado ou cartão',
    'Identificando os débitos do veículo',
    'Estamos conferindo tudo para você',
    'Só mais um instante...',
  ],
  refreshUseCase: 'CHECKOUT_ERROR',
};

export const CheckoutFlowContext = createContext(STACK);

export const useCheckoutFlow = () => use(CheckoutFlowContext);
