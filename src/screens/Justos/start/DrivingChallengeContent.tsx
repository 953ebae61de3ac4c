/*
 * Lays out the part of the Justos home about the driving challenge: the prize, a dark box with the
 * limits and a note about messages. It takes no props and keeps no state. It sets its own side
 * padding of 24px, because JustosHome sets its container's padding to zero.
 */
import { Box, colors, Icons, Row, Typography } from '@/design-system';

/** Explains what the insured person can win, and whom Justos doesn't insure. */
export const DrivingChallengeContent = () => (
  <Box px="24px" style={{ gap: 16 }}>
    <Row alignItems="center" style={{ gap: 8 }}>
      <Icons icon="Volante" fill={colors.partner_justos} />
      <Typography type="button">Desafio de direção</Typography>
    </Row>
    <Typography type="subtitle1" role="heading">
      {'Dirija bem e '}
      <Typography type="subtitle1" color="partner_justos">
        pague menos
      </Typography>
    </Typography>
    <Typography>
      {'Após a contratação, você passa por um desafio de 80km, podendo ter '}
      <Typography weight={700}>até 1 ano de seguro grátis</Typography>.
    </Typography>
    <Box bg={colors.neutral_darkest} p="16px" borderRadius={8} style={{ gap: 8 }}>
      <Typography type="button" color="neutral_white">
        Informações importantes
      </Typography>
      {LIMITS.map((text) => (
        <Row key={text} style={{ gap: 8 }}>
          <Typography type="body2" color="neutral_white" aria-hidden>
            •
          </Typography>
          <Typography type="body2" color="neutral_white" flexShrink={1}>
            {text}
          </Typography>
        </Row>
      ))}
    </Box>
    <Row bg={colors.neutral_lightest} p="16px" borderRadius={8} alignItems="center" style={{ gap: 16 }}>
      <Icons icon="Info" />
      <Typography type="caption" flexShrink={1}>
        Depois de começar a cotação de seguro, você poderá receber mensagens da Justos.
      </Typography>
    </Row>
  </Box>
);

/**
 * The box draws one row for each text, in this order. The text is also the row's React key, so two
 * equal texts would clash. The bullet is a separate element hidden from screen readers, which
 * therefore read only the text. A new limit needs just a new string here.
 */
const LIMITS = [
  'Ainda não atendemos carros blindados ou modificados.',
  'Por enquanto, não atendemos motoristas de aplicativo.',
  'Ainda não atendemos carros com valor acima de R$ 150 mil.',
];
