/*
 * Renders a fixed list of short explanations as cards below a picture and a heading. The content
 * comes from a constant in this module, so nothing is loaded and there is no waiting or error
 * state. Each entry is passed whole to PillsHelpCard. To change what the page explains, it is
 * enough to edit the list.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { sendEvent } from '@/analytics/analytics';
import { TopBar } from '@/components/bars/TopBar';
import { PillsHelpCard } from '@/components/knowledge/PillsHelpCard';
import { PictureHeading } from '@/components/media/PictureHeading';
import { Box, colors, type IconName } from '@/design-system';

/** Explains the app's functions. It opens from the short lines about them. */
export const KnowledgePillsScreen = () => {
  // Runs once per mount, because nothing in the list of dependencies can change.
  useEffect(() => sendEvent('VISUALIZOU_TELA_DAS_PILULAS'), []);
  // The bar stays outside the ScrollView, so that it remains in place while the cards move. On the
  // web, tabIndex lets the keyboard focus the scrolling area, which has no other guaranteed stop.
  return (
    <Box flex={1} bg={colors.neutral_white}>
      <TopBar title="Entenda" />
      <ScrollView tabIndex={0}>
        <PictureHeading path="img/hand-phone-help.png" width={104} height={120} px="24px" py="16px">
          Saiba melhor como funciona o serviço Tarvio
        </PictureHeading>
        <Box px="24px" py="24px" bg={colors.neutral_lightest} style={styles.cards}>
          {PILLS.map((pill) => (
            <PillsHelpCard key={pill.title} {...pill} />
          ))}
        </Box>
      </ScrollView>
    </Box>
  );
};

/**
 * The fields are spread into PillsHelpCard as props, so their names must match that component's.
 * IconName makes a misspelt icon a type error.
 */
type Pill = { title: string; description: string; icon: IconName };

/**
 * The cards appear in this order. The title is also the React key and must be unique, whereas an
 * icon may repeat, as Dinheiro2 does. The line breaks in the last description split it into two
 * paragraphs.
 */
const PILLS: Pill[] = [
  {
    title: 'Consulta de infrações e débitos',
    icon: 'Dinheiro2',
    description: 'Com dados oficiais, mostramos quando o seu veículo tem algum débito pendente.',
  },
  {
    title: 'Aviso de multas',
    icon: 'Dinheiro2',
    description: 'Avisamos a cada nova multa encontrada, com o prazo para você pagar com desconto aqui no aplicativo.',
  },
  {
    title: 'Pagamento do Licenciamento',
    icon: 'Automovel',
    description: 'Avisamos quando o licenciamento está para vencer, e você já pode pagar antes por aqui.',
  },
  {
    title: 'Verificação de bloqueios',
    icon: 'Warning',
    description: 'Verificamos se há bloqueios no seu veículo e dizemos onde você pode resolver cada um.',
  },
  {
    title: 'Opções de pagamento flexíveis',
    icon: 'Dinheiro',
    description: 'Pague como preferir: PIX, boleto ou cartão de crédito em até 12 parcelas.',
  },
  {
    title: 'Notificações em tempo real',
    icon: 'Notificacao',
    description: 'Avisamos a cada avanço do seu pedido, até ele ser concluído.',
  },
  {
    title: 'CRLV disponível sem internet',
    icon: 'CRLV',
    description: 'Depois de pagar o licenciamento, você abre o CRLV digital no aplicativo mesmo sem internet.',
  },
  {
    title: 'Suporte especializado',
    icon: 'Whatsapp',
    description:
      'Precisou de ajuda? Nosso time atende você pelo WhatsApp.\n\nO Tarvio resolve tudo online, da consulta dos débitos à regularização do seu veículo.',
  },
];

/**
 * The gap separates the cards, so no card needs a margin of its own and none is left over after
 * the last.
 */
const styles = StyleSheet.create({ cards: { gap: 24 } });
