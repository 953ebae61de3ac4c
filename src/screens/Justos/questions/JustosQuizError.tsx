import { useEffect, useEffectEvent } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { ResultScreen } from '@/components/feedback/ResultScreen';
import { Box, Button, Typography } from '@/design-system';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';

import { useJustosNavigation, useJustosParams } from '../routes';

/** Explains why Justos refuses, or says that something failed and offers another try. */
export const JustosQuizError = () => {
  const navigation = useJustosNavigation();
  const { type } = useJustosParams<'JustosQuizError'>();
  return <QuotationEnd type={type} onRetry={navigation.goBack} />;
};

type QuotationEndProps = { type?: string; onRetry: () => void };

export const QuotationEnd = ({ type = 'Erro na cotação', onRetry }: QuotationEndProps) => {
  const leave = useLeaveToServices();
  const tell = useEffectEvent(() => sendEvent('VISUALIZOU_A_TELA_DE_ERRO_JUSTOS', { TIPO: type }));
  useEffect(() => tell(), []);
  const end = { isEnd: true, picture: 'img/carro-erro.png', action: 'Fechar', onPress: leave } as const;

  if (Object.hasOwn(REFUSALS, type)) {
    return (
      <ResultScreen {...end} title="No momento, a Justos não pode te assegurar" text={REFUSALS[type]}>
        <Typography weight={700} align="center">
          Mas vamos te avisar quando isso mudar!
        </Typography>
      </ResultScreen>
    );
  }
  return (
    <ResultScreen
      {...end}
      title="Tivemos um problema"
      text="Não conseguimos falar com a Justos agora. Suas respostas continuam aqui: tente de novo em instantes."
      fixedBottomExtraComponent={
        <Box px="24px" pt="16px">
          <Button outlined text="Tentar de novo" onPress={onRetry} />
        </Box>
      }
    />
  );
};

const REFUSALS: Record<string, string> = {
  'Modificação de veículo': 'Por enquanto a Justos não segura veículos com modificações.',
  'Motorista de app': 'Por enquanto a Justos não segura quem dirige para aplicativos.',
  'Recusa da Justos': '',
};
