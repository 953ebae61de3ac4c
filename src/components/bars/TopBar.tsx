import { Button, Typography } from '@/design-system';
import { useGoBack } from '@/design-system/useGoBack';

import { SlotBar } from './SlotBar';

export const TopBar = ({ title }: { title: string }) => (
  <SlotBar
    middleShare={6}
    leftContent={
      <Button icon="SetaEsquerda" testID="top-bar-goback" aria-label="Voltar" px="10px" onPress={useGoBack()} />
    }
    middleContent={
      <Typography type="subtitle2" role="heading" align="center">
        {title}
      </Typography>
    }
  />
);
