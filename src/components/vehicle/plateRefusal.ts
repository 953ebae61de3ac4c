import type { ServiceError } from '@/api/debits/debits';
import { HttpError } from '@/platform/http';

export type PlateRefusal = { title: string; text: string };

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

/** Why a plate wasn't taken: in the service's own words where it sends both title and text, else in ours. */
export const getPlateRefusal = (error: unknown): PlateRefusal => {
  const response = error instanceof HttpError ? error.response : undefined;
  const { title, msg } = (response?.data as { error?: ServiceError } | undefined)?.error?.user_error ?? {};
  if (title && msg) return { title, text: msg };
  return REFUSALS[response?.status ?? 0] ?? OTHER;
};

/** The one refusal that settles itself. */
export const plateConverted = (plate: string): PlateRefusal => ({
  title: 'Ops! Parece que seu carro foi reemplacado',
  text:
    'Parece que sua placa foi trocada para o padrão Mercosul, mas não tem problema, arrumamos ela para você!\n' +
    `Sua placa no padrão Mercosul é:\n\n${plate}`,
});
