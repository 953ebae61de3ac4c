import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '@/design-system';
import { BarTitle } from '@/design-system/BarTitle';
import { useGoBack } from '@/design-system/useGoBack';

import { SlotBar } from './SlotBar';

export const TopBar = ({ title }: { title: string }) => (
  <SlotBar
    pt={useSafeAreaInsets().top + 20}
    middleShare={6}
    leftContent={
      <Button icon="SetaEsquerda" testID="top-bar-goback" aria-label="Voltar" px="16px" onPress={useGoBack()} />
    }
    middleContent={<BarTitle>{title}</BarTitle>}
  />
);
