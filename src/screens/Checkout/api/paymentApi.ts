import type { DeeplinkInfos, TokenizedCard } from '@/api/checkout/checkoutRecords';
import { justDone } from '@/api/justDone';
import { lookOnceMore, queryClient } from '@/api/queryClient';
import { gateway } from '@/api/serviceClient';
import type { TracingOptions } from '@/api/tracing/tracing';
import { appConfig } from '@/config/appConfig';
import { path } from '@/platform/http';
import { randomUUID } from '@/platform/randomId';
import type { InstallmentRule } from '@/store/checkout/installmentTexts';

import type { EncryptedCard } from '../card/cardMessages';

/** The app's fee for one payment method. */
export type TariffFee = {
  label?: string;
  /** In centavos. */
  value?: number;
  /** Shown instead of the amount, if there is no amount. */
  valueLabel?: string;
  extraInfo?: { title?: string; description?: string };
};

/** A payment method that isn't in the list has no fee. */
export type TariffServiceResponse = {
  fees: { card?: TariffFee; pix?: TariffFee; boleto?: TariffFee; boletoParcelado?: TariffFee };
};

type TariffQuestion = { debitsBatchId: number; debitsIds: (number | null)[]; vehicleId: number };

const versioned = () => ({ 'app-version': appConfig.appVersion ?? '' });

const FEE = { 'value?': 'number' } as const;

export const paymentApi = {
  fetchCreditcardInstallments: async (tracing?: TracingOptions) => {
    const headers = { ...versioned(), 'Content-Type': 'application/json' };
    const needs = { rules: [{ installment: 'number', interests: 'number' }] } as const;
    return (await gateway.get<{ rules: InstallmentRule[] }>('/checkout/creditcard/rules', { tracing, headers, needs }))
      .data.rules;
  },

  fetchTariffService: async (question: TariffQuestion) => {
    const needs = { fees: { 'card?': FEE, 'pix?': FEE, 'boleto?': FEE, 'boletoParcelado?': FEE } } as const;
    const tracing = { useCase: 'USE TARIFF SERVICE' } as const;
    return (await gateway.post<TariffServiceResponse>('/v2/checkout/fee', question, { tracing, needs })).data;
  },

  /** `order/readAnswer.ts` reads the answer. Even an incomplete answer may mean that an order was made. */
  postOrder: (address: string, body: object, tracing: TracingOptions, timeout: number) =>
    gateway.post<unknown>(address, { ...body, uuid: randomUUID() }, { tracing, timeout, headers: versioned() }),

  performPreAuth: async (cardData: EncryptedCard['preAuthData'], tracing: TracingOptions) =>
    (
      await gateway.post<{ resultCode?: string; refusalReasonCode?: string | number }>(
        '/v2/checkout/pre-auth',
        { cardData },
        { tracing, headers: versioned(), needs: { resultCode: 'string' } },
      )
    ).data,

  fetchDeeplinkCheckoutInfos: async (id: string, tracing?: TracingOptions) =>
    (
      await gateway.get<DeeplinkInfos>(path`/v2/checkout/deeplink/${id}`, {
        tracing,
        signed: false,
        needs: { price: { subtotal: 'number', total: 'number' } },
      })
    ).data,
};

const nameOf = ({ userPhone, cardLastDigits }: TokenizedCard) => `${userPhone} ${cardLastDigits}`;

const deleted = justDone<TokenizedCard>('cards', nameOf, () => lookOnceMore('payment-methods'));

/** The cards that the back end has stored for later orders. */
export const creditCardTokenClient = {
  fetchTokens: async () => {
    // An empty answer doesn't prove that the cards in sight are gone.
    const hasSome = Boolean(queryClient.getQueryData<TokenizedCard[]>(['payment-methods'])?.length);
    const { data } = await gateway.get<TokenizedCard[]>('/v2/me/creditcard/tokens', {
      needs: [{ cardLastDigits: 'string', userPhone: 'string' }],
      none: hasSome ? undefined : [],
    });
    return deleted.readList(data, nameOf);
  },

  deleteToken: async (card: TokenizedCard) => {
    await gateway.delete(path`/v2/me/${card.userPhone}/creditcard/${card.cardLastDigits}/tokens`);
    deleted.note(nameOf(card), card, undefined);
  },
};
