import { Box, type IconName, Icons, Row, Typography } from '@/design-system';

const CONDITIONS: { icon: IconName; title: string; text: string; isInApp?: true }[] = [
  { icon: 'Calendario', title: 'Até 60 dias', text: 'Para começar a pagar' },
  {
    icon: 'Smartphone',
    title: 'Contrate direto no aplicativo',
    text: 'Faça todo o processo pelo celular',
    isInApp: true,
  },
  { icon: 'Foto', title: 'Vistoria sem sair de casa', text: 'Envie fotos do veículo para a vistoria' },
];

/** The advantages of an offer, the same for every lender. */
export const CondicoesDeProposta = ({ disableContrateDiretoPeloAplicativo = false }) => (
  <Box style={{ gap: 16 }}>
    <Typography type="caption" color="neutral_dark" role="heading">
      Condições da proposta
    </Typography>
    {CONDITIONS.filter(({ isInApp }) => !isInApp || !disableContrateDiretoPeloAplicativo).map(
      ({ icon, title, text }) => (
        <Row key={title} alignItems="center" style={{ gap: 16 }}>
          <Icons icon={icon} />
          <Box flex={1}>
            <Typography>{title}</Typography>
            <Typography type="caption" color="neutral_dark">
              {text}
            </Typography>
          </Box>
        </Row>
      ),
    )}
  </Box>
);
