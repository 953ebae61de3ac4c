import { cybersourceEnvs } from '@/config/appConfig';
import { reportError } from '@/platform/crashReporter';
import { fraudServices } from '@/platform/fraudServices';
import { personState } from '@/platform/personState';

/** If one of these services fails, the checkout continues. */

const session = personState<{ isActive: boolean; id: string }>(() => ({ isActive: false, id: '' }));

/** Starts the fraud check of the device. It runs from the opening of the checkout until the person is back on Home. */
export const clearSaleStart = () => {
  if (session.get().isActive) return;
  try {
    fraudServices.ClearSale?.active((error, id = '') => {
      if (error) reportError('Erro ao iniciar a sessão antifraude', new Error(error));
      else session.set({ isActive: true, id });
    });
  } catch (error) {
    reportError('Erro ao iniciar a sessão antifraude', error);
  }
};

export const clearSaleStop = () => {
  if (!session.get().isActive) return;
  // The id stays, because an order may be placed before the next session starts.
  session.change({ isActive: false });
  try {
    fraudServices.ClearSale?.stop();
  } catch (error) {
    reportError('Erro ao encerrar a sessão antifraude', error);
  }
};

/** The session's id for an order. It is an empty text if no session has started. */
export const getSessionID = () => session.get().id;

export const cybersourceProfileService = {
  /** Without this module, a payment can't include a fingerprint of the device. */
  isThere: () => Boolean(fraudServices.CybersourceModule),

  /** Takes the device's fingerprint for a card payment. */
  setCybersourceProfile: async (sessionId: string) => {
    const { cybersourceOrgId, cybersourceMerchantId } = cybersourceEnvs;
    try {
      await fraudServices.CybersourceModule?.configure(cybersourceOrgId, cybersourceMerchantId + sessionId);
    } catch (error) {
      reportError('ERRO DO CYBERSOURCE', error);
    }
  },
};
