import type { ServiceError } from '@/api/debits/debits';
import { saveLicensePlateStatusResponses } from '@/hooks/vehicle/useSavePlateMutation';
import { HttpError, httpStatus } from '@/platform/http';

export type PlateRefusal = { title: string; text: string };

/** The status of a refusal that the person may solve with the vehicle's RENAVAM. */
export const NEEDS_RENAVAM = saveLicensePlateStatusResponses.CREATE_OR_UPDATE_VEHICLE_FROM_EXTERNAL_SOURCES_ERROR;

const REFUSALS: Partial<Record<number, PlateRefusal>> = {
  303: {
    title: 'Estamos com dificuldade para encontrar a placa',
    text: 'Para encontrarmos as informações de seu veículo, você precisa informar o Renavam',
  },
  403: {
    title: 'Limite de consulta de placas',
    text:
      'Você atingiu o limite de consultas de placa no aplicativo. Daqui a alguns dias, você poderá consultar novas placas novamente.\n\n' +
      'Mas não se preocupe, você ainda pode consultar as placas que já foram cadastradas aqui no aplicativo',
  },
  404: {
    title: 'Ops! Ainda não atendemos no seu estado!',
    text: 'Por enquanto não é possível consultar placas do seu estado, mas estamos acelerando para chegar até você!',
  },
};

const OTHER: PlateRefusal = {
  title: 'Ops! Algo deu errado...',
  text: 'Por enquanto, não conseguimos verificar a placa digitada. Tente novamente mais tarde',
};

/**
 * The service's own texts about a refusal. There may be only a title or only a text. Some answers have them beside the
 * error.
 */
export const readServiceTexts = (error: unknown): Partial<PlateRefusal> => {
  const response = error instanceof HttpError ? error.response : undefined;
  const answer = response?.data as RefusalAnswer | undefined;
  return {
    title: answer?.error?.user_error?.title || answer?.user_error_title,
    text: answer?.error?.user_error?.msg || answer?.user_error_msg,
  };
};

/** The service's texts, only if it sends both. */
export const readServiceWords = (error: unknown): PlateRefusal | undefined => {
  const { title, text } = readServiceTexts(error);
  return title && text ? { title, text } : undefined;
};

type RefusalAnswer = { error?: ServiceError; user_error_title?: string; user_error_msg?: string };

/** Explains why a plate wasn't accepted. It uses the service's own text if there is one. */
export const getPlateRefusal = (error: unknown): PlateRefusal =>
  readServiceWords(error) ?? REFUSALS[httpStatus(error) ?? 0] ?? OTHER;

/** The only refusal that the app solves by itself. */
export const plateConverted = (plate: string): PlateRefusal => ({
  title: 'Ops! Parece que seu carro foi reemplacado',
  text:
    'Parece que sua placa foi trocada para o padrão Mercosul, mas não tem problema, arrumamos ela para você!\n' +
    `Sua placa no padrão Mercosul é:\n\n${plate}`,
});
