import { Box, colors, Drawer, Icons, Typography } from '@/design-system';
import { useCodeEntry } from '@/hooks/signIn/useCodeEntry';
import { formatPhone } from '@/utils/phone';

import { CodeField } from './CodeField';
import { CodeFooter } from './CodeFooter';

type SmsCodeDrawerProps = {
  phone: string;
  onCode: (code: string) => Promise<void>;
  handleCloseDrawer: () => void;
};

/** Asks for the code, over the form that requested it. It is mounted only while it is open, so it starts anew each time. */
export const SmsCodeDrawer = ({ phone, onCode, handleCloseDrawer }: SmsCodeDrawerProps) => {
  const entry = useCodeEntry(phone, onCode);

  return (
    <Drawer isVisible handleCloseDrawer={handleCloseDrawer} aria-label="Código de segurança">
      <Box alignItems="center" mb="16px">
        <Icons icon="CadeadoFechado" fill={colors.brand_primary} width={48} height={48} />
        <Typography type="subtitle1" mt="8px" role="heading">
          Código de segurança
        </Typography>
      </Box>
      <Typography align="center" mb="24px">
        {`Digite o código que enviamos para você no número ${formatPhone(phone)}`}
      </Typography>
      <CodeField entry={entry} phone={phone} onOtherPhone={handleCloseDrawer} cell={48} />
      <CodeFooter entry={entry} resendLabel="Reenviar código via SMS ou WhatsApp" />
    </Drawer>
  );
};
