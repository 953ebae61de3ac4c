import type { ReactNode } from 'react';

import { RemotePicture } from '@/components/media/RemotePicture';
import { RemoteSvg } from '@/components/media/RemoteSvg';
import { Box, colors, LogoTarvio, Row, Separator, Typography } from '@/design-system';

type SocialSealProps = {
  /** On Home's white IPVA page, it has a border. */
  isHomeIpva?: boolean;
  /** Shown below the seals. */
  children?: ReactNode;
};

/** Shows who vouches for the app. */
export const SocialSeal = ({ isHomeIpva, children }: SocialSealProps) => (
  <Box
    bg={colors.neutral_white}
    borderRadius={8}
    p="16px"
    borderWidth={isHomeIpva ? 1 : undefined}
    borderColor={colors.neutral_light}
  >
    <Row alignItems="center" justifyContent="center" mb="16px">
      <LogoTarvio width={56} height={22} />
      <Typography type="caption" color="neutral_dark" ml="8px">
        Você pode confiar no Tarvio
      </Typography>
    </Row>
    <Separator />
    <Row alignItems="center" justifyContent="space-evenly" flexWrap="wrap" mt="16px" style={{ gap: 8 }}>
      <RemoteSvg path="svgs/StoreScore.svg" width={97} height={40} label="Nota 4,8 nas lojas" />
      <RemoteSvg path="svgs/ReclameAqui.svg" width={97} height={40} label="Atendimento bem avaliado" />
      <RemotePicture path="img/SSLSeal.png" width={84} height={40} label="Ambiente seguro" />
    </Row>
    {children}
  </Box>
);
