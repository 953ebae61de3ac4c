import { type ComponentRef, type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { amplitudeCreditoClicouNoCompartilhamentoDaCondicaoComercial } from '@/analytics/funnels/loans';
import { showToast } from '@/components/toast/showToast';
import { Box, TextLine } from '@/design-system';
import { reportError } from '@/platform/crashReporter';
import { picturesOfViews } from '@/platform/picturesOfViews';

import type { QuotationItem } from './quotation';
import {
  TemplateCreditasCompartilhamentoCondicoesComerciaisSimulacao,
  TemplateCreditasCompartilhamentoCondicoesComerciaissPropostaAprovada,
} from './templates';

/** The screen's name for the analytics. */
type Screen = { screen: string };

export const TextLineCompartilhamentoCreditasAprovacao = ({
  quotationItem,
  screen,
}: Screen & { quotationItem: QuotationItem }) => (
  <ShareLine screen={screen}>
    <TemplateCreditasCompartilhamentoCondicoesComerciaissPropostaAprovada quotationItem={quotationItem} />
  </ShareLine>
);

export const TextLineCompartilhamentoCreditasSimulacao = ({
  quotationItems,
  screen,
}: Screen & { quotationItems: QuotationItem[] }) => (
  <ShareLine screen={screen}>
    <TemplateCreditasCompartilhamentoCondicoesComerciaisSimulacao quotationItems={quotationItems} />
  </ShareLine>
);

/**
 * Shares a picture of its content with another app. The content is drawn outside the visible area, so that it is ready when
 * the person presses.
 */
const ShareLine = ({ screen, children }: Screen & { children: ReactNode }) => {
  const template = useRef<ComponentRef<typeof View>>(null);
  const [isBusy, setBusy] = useState(false);

  const share = async () => {
    if (isBusy) return;
    setBusy(true);
    try {
      const picture = await picturesOfViews.take(template.current!, 'compartilhamento-condicoes-comerciais-creditas');
      amplitudeCreditoClicouNoCompartilhamentoDaCondicaoComercial(screen);
      await picturesOfViews.share(picture, 'Proposta de empréstimo');
    } catch (error) {
      reportError('Erro ao compartilhar as condições do empréstimo', error);
      showToast('error', 'Não conseguimos compartilhar a proposta. Tente de novo.');
    } finally {
      setBusy(false);
    }
  };

  return (
    <Box>
      <TextLine
        topLabel="Compatilhar"
        bottomLabel="Envie essa proposta para quem pode te ajudar a decidir"
        onPress={() => void share()}
      />
      <View aria-hidden style={styles.outOfSight}>
        <View ref={template} collapsable={false} style={styles.picture}>
          {children}
        </View>
      </View>
    </Box>
  );
};

const styles = StyleSheet.create({
  outOfSight: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' },
  picture: { position: 'absolute', width: 390 },
});
