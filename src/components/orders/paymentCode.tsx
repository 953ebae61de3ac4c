import { type ReactNode, useEffect, useState } from 'react';

import { showToast } from '@/components/toast/showToast';
import { Box, Button, colors, Drawer, type IconName, Icons, Row, Typography } from '@/design-system';
import { DrawerBody, DrawerFooter, DrawerHeader } from '@/design-system/Drawer';
import { copyText } from '@/platform/clipboard';

type CopyPixDrawerProps = {
  isVisible: boolean;
  handleCloseDrawer: () => void;
  /** Without it, there is no code to copy. */
  copyPixCode?: () => void;
  pixCodeIsCopied?: boolean;
  /** The text about the code's expiry. */
  overduePhrase: string;
  /** Shown below the steps. */
  children?: ReactNode;
};

const STEPS: [icon: IconName, caption: string, text: string][] = [
  ['Copiar', 'Para copiar o código', 'Clique no botão de copiar código'],
  ['Banco', 'No aplicativo do seu banco', 'Escolha a opção Pix copia e cola'],
  ['Check', 'Para finalizar', 'Cole o código e efetue o pagamento'],
];

/** Explains how to pay with a copied code. */
export const CopyPixDrawer = ({
  isVisible,
  handleCloseDrawer,
  copyPixCode,
  pixCodeIsCopied,
  overduePhrase,
  children,
}: CopyPixDrawerProps) => (
  <Drawer endsWithClose isVisible={isVisible} handleCloseDrawer={handleCloseDrawer} aria-label="PIX copia e cola">
    <DrawerHeader>
      <Box alignItems="center" mb="16px">
        <Icons icon="Pix" width={40} height={40} fill={colors.brand_primary} />
        <Typography type="subtitle2" role="heading" align="center" mt="8px">
          PIX copia e cola
        </Typography>
      </Box>
    </DrawerHeader>
    <DrawerBody>
      {STEPS.map(([icon, caption, text]) => (
        <Row key={icon} alignItems="center" mb="16px">
          <Icons icon={icon} fill={colors.brand_primary} />
          <Box ml="16px" flexShrink={1}>
            <Typography type="caption" color="neutral_dark">
              {caption}
            </Typography>
            <Typography type="body2">{text}</Typography>
          </Box>
        </Row>
      ))}
      <Typography type="caption" align="center">
        {overduePhrase}
      </Typography>
      {children}
    </DrawerBody>
    <DrawerFooter>
      <Button
        contained
        text={pixCodeIsCopied ? 'Copiado' : 'Copiar código PIX'}
        disabled={!copyPixCode}
        onPress={copyPixCode}
        mb="8px"
      />
      <Button text="Fechar" onPress={handleCloseDrawer} />
    </DrawerFooter>
  </Drawer>
);

/** The whole code. The person can copy it by hand if the device refuses to copy it. */
export const SelectableCode = ({ code }: { code: string }) => (
  <Typography type="caption" selectable my="16px" style={{ wordBreak: 'break-all' } as object}>
    {code}
  </Typography>
);

type CopyOptions = {
  /** The message once the code has been copied. */
  success?: string;
  /** How long `isCopied` stays true, in milliseconds. Without it, as long as the screen is open. */
  countsFor?: number;
};

/** Copies a code. If the device refuses, show `SelectableCode`. */
export const useCopyCode = (code: string, { success, countsFor }: CopyOptions = {}) => {
  const [last, setLast] = useState<{ isCopied: boolean }>();

  useEffect(() => {
    if (!last?.isCopied || !countsFor) return undefined;
    const timer = setTimeout(() => setLast(undefined), countsFor);
    return () => clearTimeout(timer);
  }, [last, countsFor]);

  const copy = async () => {
    const isCopied = await copyText(code);
    setLast({ isCopied });
    if (!isCopied) showToast('error', 'Não conseguimos copiar. Selecione o código e copie.');
    else if (success) showToast('success', success);
  };
  return { isCopied: last?.isCopied === true, isRefused: last?.isCopied === false, copy };
};
