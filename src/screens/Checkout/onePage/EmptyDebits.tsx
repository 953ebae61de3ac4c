import { Layout } from '@/components/layout/Layout';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Button, Typography } from '@/design-system';
import { useReturnToHome } from '@/hooks/home/useReturnToHome';

const FACES = {
  length: {
    picture: 'img/fallback-debits.png',
    title: 'O veículo não possui débitos',
    text: 'Quando houver débitos disponíveis para pagamento, eles aparecerão aqui',
  },
  error: {
    picture: 'img/fallback-debits-error.png',
    title: 'Não foi possível carregar os débitos do seu veículo.',
    text: 'Tente novamente mais tarde',
  },
};

type EmptyDebitsProps = { type: keyof typeof FACES; retry?: () => void };

/** Replaces the page if there is nothing to pay, or if that couldn't be loaded. */
export const EmptyDebits = ({ type, retry }: EmptyDebitsProps) => {
  const returnToHome = useReturnToHome();
  const { picture, title, text } = FACES[type];
  return (
    <Layout neutral_lightest>
      <Box flex={1} alignItems="center" justifyContent="center">
        <RemotePicture path={picture} width={240} height={180} />
        <Typography type="subtitle2" align="center" role="heading" aria-level={1} mt="24px" mb="8px">
          {title}
        </Typography>
        <Typography align="center" color="neutral_dark">
          {text}
        </Typography>
      </Box>
      <Box mb="24px" style={{ gap: 8 }}>
        {retry && <Button outlined text="Tentar de novo" onPress={retry} />}
        <Button contained text="Voltar para a home" onPress={returnToHome} />
      </Box>
    </Layout>
  );
};
