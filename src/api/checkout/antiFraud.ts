import { cybersourceEnvs } from '@/config/appConfig';
import { reportError } from '@/platform/crashReporter';
import { fraudServices } from '@/platform/fraudServices';
import { personState } from '@/platform/personState';

/** A failure of either service is nobody's but ours: the checkout goes on. */

const session = personState<{ isActive: boolean; id: string }>(() => ({ isActive: false, id: '' }));

/** Has the device watched from a checkout's opening until the person is back on Home. */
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
  // The id stays: an order that is placed before the next session carries it.
  session.change({ isActive: false });
  try {
    fraudServices.ClearSale?.stop();
  } catch (error) {
    reportError('Erro ao encerrar a sessão antifraude', error);
  }
};

/** The id that an order carries; an empty text where no session has begun. */
export const getSessionID = () => session.get().id;

export const cybersourceProfileService = {
  /** Without it there is no fingerprint that a payment could name. */
  isThere: () => Boolean(fraudServices.CybersourceModule),

  /** Has the device's fingerprint taken for a card payment. */
  setCybersourceProfile: async (sessionId: string) => {
    const { cybersourceOrgId, cybersourceMerchantId } = cybersourceEnvs;
    try {
      await fraudServices.CybersourceModule?.configure(cybersourceOrgId, cybersourceMerchantId + sessionId);
    } catch (error) {
      reportError('ERRO DO CYBERSOURCE', error);
    }
  },
};
