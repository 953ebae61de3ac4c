import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { logEvent } from '@/analytics/analytics';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Button, Typography } from '@/design-system';
import { isTimeout } from '@/platform/http';

const KINDS = {
  noFipeCode: {
    image: 'FallbackErroFipeCinza.png',
    title: 'Veículo não encontrado',
    text: 'Infelizmente não conseguimos encontrar o valor do seu veículo na Tabela Fipe',
  },
  generic: {
    image: 'FallbackErroFipeVermelho.png',
    title: 'Ops! Algo deu errado...',
    text: 'Houve um problema no carregamento das informações da Tabela Fipe. Você pode tentar novamente mais tarde',
  },
  timeOut: {
    image: 'FallbackErroFipeAmarelo.png',
    title: 'Obras na pista, motorista!',
    text: 'Os dados da Fipe estão com instabilidade. Em breve você poderá conferir o valor do seu veículo aqui',
  },
};

type FipeErrorScreenProps = { errorType?: keyof typeof KINDS; onRetry?: () => void };

/** Replaces the prices below a screen's header. */
export const FipeErrorScreen = ({ errorType = 'generic', onRetry }: FipeErrorScreenProps) => {
  const { image, title, text } = KINDS[errorType];
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) logEvent('VISUALIZOU_A_TELA_DE_ERRO_DA_FIPE');
  }, [isFocused]);

  return (
    <Box flexGrow={1} alignItems="center" justifyContent="center" px="24px" pb="48px" role="alert">
      <RemotePicture path={`img/${image}`} width={140} height={170} style={{ marginVertical: 10 }} />
      <Typography type="subtitle1" color="neutral_dark" align="center" role="heading" mb="16px">
        {title}
      </Typography>
      <Typography type="body2" color="neutral_dark" align="center" mb="24px">
        {text}
      </Typography>
      {onRetry && <Button outlined text="Tentar de novo" onPress={onRetry} />}
    </Box>
  );
};

export const kindOf = (error: unknown) => (isTimeout(error) ? 'timeOut' : 'generic');
