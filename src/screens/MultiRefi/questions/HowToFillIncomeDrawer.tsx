import { useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { Box, Button, Drawer, Link, Typography } from '@/design-system';
import { TypographyEnhanced } from '@/design-system/TypographyEnhanced';

const TITLE = 'Como informar a renda mensal';

/** A link that explains what counts as income. */
export const HowToFillIncomeDrawer = () => {
  const [isOpen, setOpen] = useState(false);
  const open = () => {
    setOpen(true);
    sendEvent('EMPRESTIMO_CLICOU_COMO_INFORMAR_RENDA');
  };
  const close = () => setOpen(false);

  return (
    <Box mt="8px" alignItems="flex-start">
      <Link role="button" type="DARK" icon="Info" text={TITLE} onPress={open} />
      <Drawer isVisible={isOpen} handleCloseDrawer={close} aria-label={TITLE}>
        <Box style={{ gap: 16 }}>
          <Typography type="subtitle2" role="heading">
            {TITLE}
          </Typography>
          <TypographyEnhanced>
            {'Considere o valor médio dos seus extratos bancários dos <b>últimos 3 meses</b>.'}
          </TypographyEnhanced>
          <Typography>
            Caso você receba valores variáveis, como comissões ou bônus, eles também devem ser considerados na média.
          </Typography>
          <Typography weight={700}>
            Você vai precisar comprovar a renda no momento de contratar o empréstimo.
          </Typography>
          <Button contained text="Valeu, Tarvio!" onPress={close} />
        </Box>
      </Drawer>
    </Box>
  );
};
