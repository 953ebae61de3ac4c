/*
 * Draws two consents with their links and tells the parent, after each press, whether both are now
 * checked. The card holds the two states itself and reports nothing on mount, so the parent must
 * start from false. "Saiba mais" opens a drawer that explains the credit register; opening or
 * closing it leaves the consents as they are.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { Box, Card, CheckBox, Drawer, Link, Row, Typography } from '@/design-system';
import { openAddress } from '@/platform/openAddress';

import { bvLinks } from '../links';

/**
 * `Consent` uses this text twice, as the visible words and as the checkbox's accessible name. The
 * tests find the checkbox by its first word.
 */
const SHARING =
  'Autorizo o Tarvio a compartilhar com as instituições financeiras parceiras todas as informações relativas ao pedido de crédito, a consultarem meus dados no SCR e nos órgãos de proteção de crédito e que tais parceiros possam entrar em contato comigo por qualquer meio de comunicação.';

/** The consents that BV needs before the app sends any data. `onChange` gets true once all are given. */
export const ConsentsCard = ({ onChange }: { onChange: (hasAgreed: boolean) => void }) => {
  // Both consents start unchecked and aren't stored anywhere, so a new mount asks for them again.
  const [shareWithBv, setShareWithBv] = useState(false);
  const [terms, setTerms] = useState(false);
  const [isExplained, setExplained] = useState(false);

  const toggleSharing = () => {
    setShareWithBv(!shareWithBv);
    // `shareWithBv` still holds the old value here, because the setter takes effect at the next
    // render. The new value is therefore worked out again: with `terms` checked and sharing
    // unchecked, `!false && true` reports true, and the next press reports false.
    onChange(!shareWithBv && terms);
  };
  const toggleTerms = () => {
    setTerms(!terms);
    // The same rule with the roles swapped: checking the terms while sharing is unchecked gives
    // `false && true`, so the parent still hears false.
    onChange(shareWithBv && !terms);
  };

  return (
    <Card y="16px">
      <Consent text={SHARING} isChecked={shareWithBv} onToggle={toggleSharing}>
        <Link role="button" type="DARK" text="Saiba mais" onPress={() => setExplained(true)} />
      </Consent>
      <Consent text="Declaro que li e estou de acordo com os" isChecked={terms} onToggle={toggleTerms}>
        <Link type="DARK" text="Termos de uso" onPress={() => void openAddress(bvLinks.terms)} />
        <Typography type="caption">e a</Typography>
        <Box flexShrink={1}>
          <Link
            type="DARK"
            text="Política de privacidade do BV."
            onPress={() => void openAddress(bvLinks.privacyPolicy)}
          />
        </Box>
      </Consent>
      <SRCDrawer isOpen={isExplained} setIsOpen={setExplained} />
    </Card>
  );
};

/**
 * `onToggle` serves both the checkbox and the text beside it. The pressable text is hidden from
 * assistive technology, so a screen reader meets one control, named by `text`, instead of two.
 * `children` sit outside that pressable.
 */
type ConsentProps = { text: string; isChecked: boolean; onToggle: () => void; children: ReactNode };

/** A press on the text also changes the checkbox. A press on the links below it doesn't. */
const Consent = ({ text, isChecked, onToggle, children }: ConsentProps) => (
  <Row style={styles.consent}>
    <CheckBox aria-label={text} isChecked={isChecked} onPress={onToggle} />
    <Box flex={1} style={{ gap: 8 }}>
      <Pressable aria-hidden accessible={false} focusable={false} onPress={onToggle}>
        <Typography type="caption">{text}</Typography>
      </Pressable>
      <Row flexWrap="wrap" alignItems="center" style={styles.links}>
        {children}
      </Row>
    </Box>
  </Row>
);

/**
 * `flex-start` keeps the checkbox level with the first line of a long text. The links flow like a
 * sentence: 4 between neighbours, and 16 between rows if they wrap.
 */
const styles = StyleSheet.create({
  consent: { gap: 16, alignItems: 'flex-start' },
  links: { columnGap: 4, rowGap: 16 },
});

/**
 * The parent owns the open state; the drawer itself only ever passes false, to close.
 */
type SRCDrawerProps = { isOpen: boolean; setIsOpen: (isOpen: boolean) => void };

/** Explains the central bank's credit register, and the consent for it. */
const SRCDrawer = ({ isOpen, setIsOpen }: SRCDrawerProps) => (
  <Drawer isVisible={isOpen} handleCloseDrawer={() => setIsOpen(false)} aria-label={TITLE}>
    <Box style={{ gap: 24 }}>
      <Typography type="subtitle2" role="heading" align="center">
        {TITLE}
      </Typography>
      {EXPLANATIONS.map(({ title, text }) => (
        <Box key={title} style={{ gap: 8 }}>
          <Typography weight={700} align="center">
            {title}
          </Typography>
          <Typography type="body2" align="center">
            {text}
          </Typography>
        </Box>
      ))}
    </Box>
  </Drawer>
);

/**
 * Both the visible heading and the drawer's accessible name.
 */
const TITLE = 'Acesso ao histórico financeiro';

/**
 * Each title is also the React key, so two entries can't share one. The `\n` in a text starts a
 * new line within the same paragraph element.
 */
const EXPLANATIONS = [
  {
    title: 'O que é SCR?',
    text: 'É o sistema de informações de crédito do Banco Central do Brasil (Bacen). Ele tem dados de operações de crédito que foram enviados pelas instituições financeiras.\nEsse histórico tem como finalidade prover informações ao Bacen para monitorar o crédito no sistema financeiro e o exercício de suas atividades de fiscalização, além de possibilitar o intercâmbio de informações entre as instituições financeiras.\nSe quiser, o cliente pode solicitar o detalhamento dessas informações diretamente ao Bacen.',
  },
  {
    title: 'Com o que o cliente está concordando?',
    text: 'Ao continuar com a simulação do financiamento, o cliente autoriza o Banco Votorantim, empresas do seu conglomerado econômico, eventuais cessionários e instituições que adquiram ou manifestem interesse em adquirir, ou receber em garantia as operações de crédito, a enviar, consultar e incluir informações sobre suas operações de crédito na forma de regulamentação vigente.\nPara corrigir ou excluir informações do SCR, cadastrar medida judicial ou registrar manifestação de discordância quanto às informações que constam nesse sistema, o cliente precisa estar ciente.',
  },
];
