import { createContext, use } from 'react';

import type { UseCase } from '@/api/tracing/useCases';

/** What differs between the checkout in steps and the one on a single page. */
export type CheckoutFlow = {
  isInSteps: boolean;
  /** What the loader says in turn while the order is made. */
  loaderTexts: string[];
  /** Under which the person is loaded anew after an error that asks for it. */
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
