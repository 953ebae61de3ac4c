import { Box, colors, Icons, PageHeader, SimpleHeader, SubpageHeader, Typography } from '@/design-system';
import { Badge } from '@/design-system/Badge';

import { Sample } from './Section';

const ignore = () => undefined;

export const Headers = () => (
  <>
    <Sample title="SimpleHeader">
      <SimpleHeader title="Pagamento" />
      <SimpleHeader
        title="Um título que ocupa duas linhas inteiras"
        leftIcon="Fechar"
        rightIcon="Ajuda"
        rightIconPress={ignore}
        bg={colors.neutral_lightest}
      />
    </Sample>
    <Sample title="SubpageHeader">
      <SubpageHeader title="Pedidos" rightIcon="Ajuda" rightIconText="Ajuda" onRightIconPress={ignore} />
      <SubpageHeader title="Pedidos" theme="dark" rightIcon="Ajuda" rightIconText="Ajuda" onRightIconPress={ignore} />
      <SubpageHeader title="Um título maior" theme="secondary" hasLargeTitle />
      <SubpageHeader title="Sem voltar" disableLeftIcon rightIcon="Fechar" onRightIconPress={ignore} />
    </Sample>
    <Sample title="PageHeader">
      <PageHeader
        title="Serviços"
        leftIcon="Loja"
        rightIcon="Notificacoes"
        rightIconText="Avisos"
        rightIconBadgeVisible
        onRightIconPress={ignore}
      />
      <PageHeader title="Pedidos" theme="dark" leftIcon="Dinheiro2" rightIcon="Ajuda" onRightIconPress={ignore}>
        <Typography color="neutral_white">O que vem abaixo do título.</Typography>
      </PageHeader>
    </Sample>
    <Sample title="Badge">
      <Box flexDirection="row" style={{ gap: 24 }}>
        <Box w={32}>
          <Icons icon="Notificacoes" />
          <Badge badgeSize={8} />
        </Box>
        <Box w={32}>
          <Icons icon="Notificacoes" />
          <Badge right={0}>
            <Typography type="caption" color="neutral_white">
              3
            </Typography>
          </Badge>
        </Box>
      </Box>
    </Sample>
  </>
);
