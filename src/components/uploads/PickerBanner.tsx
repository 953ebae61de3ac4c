import { ActivityIndicator } from 'react-native';

import { Box, Card, colors, type IconName, Icons, Row, ShapeIconTitle, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';

import type { DocumentState } from './useDocuments';

type PickerBannerProps = {
  icon: IconName;
  title: string;
  subtitle?: string;
  document?: DocumentState;
  onPress: () => void;
  disabled?: boolean;
};

/** A document to send, with its status. */
export const PickerBanner = ({ icon, title, subtitle, document, onPress, disabled }: PickerBannerProps) => {
  const isSent = document?.status === 'sent';
  const action = isSent ? '' : document?.file ? 'Trocar' : 'Anexar documento';
  return (
    <TouchArea aria-label={[title, action].filter(Boolean).join(': ')} onPress={onPress} disabled={disabled || isSent}>
      <Card y="8px">
        <ShapeIconTitle icon={icon} title={title} bgColor="neutral_darkest" iconColor="neutral_white" />
        {subtitle ? <Typography type="caption">{subtitle}</Typography> : null}
        <Row alignItems="center" justifyContent="space-between" flexWrap="wrap" style={{ gap: 8 }}>
          <Progress document={document} />
          {action ? (
            <Row alignItems="center" style={{ gap: 8 }}>
              <Typography type="caption" weight={700} color="brand_primary_darkest">
                {action}
              </Typography>
              {!document?.file && <Icons icon="Anexar" fill={colors.brand_primary_darkest} width={20} height={20} />}
            </Row>
          ) : null}
        </Row>
      </Card>
    </TouchArea>
  );
};

const Progress = ({ document }: { document?: DocumentState }) => {
  const { file, status } = document ?? {};
  if (!file) return null;
  if (status === 'sending') {
    return (
      <Row alignItems="center" style={{ gap: 8 }}>
        <ActivityIndicator size="small" color={colors.brand_primary_darkest} />
        <Typography type="caption">Enviando...</Typography>
      </Row>
    );
  }
  const hasFailed = status === 'failed';
  return (
    <Row alignItems="center" flexShrink={1} role={hasFailed ? 'alert' : undefined} style={{ gap: 8 }}>
      <Icons
        icon={hasFailed ? 'Warning' : 'Acerto'}
        fill={colors[hasFailed ? 'status_error' : 'status_success']}
        width={20}
        height={20}
      />
      <Box flexShrink={1}>
        <Typography type="caption" color={hasFailed ? 'status_error' : 'status_success'} numberOfLines={1}>
          {hasFailed ? 'Não foi enviado' : status === 'sent' ? 'Enviado' : file.name || 'Documento anexado'}
        </Typography>
      </Box>
    </Row>
  );
};
