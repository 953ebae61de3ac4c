import { Icons } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';

export const CloseButton = ({ onPress }: { onPress: () => void }) => (
  <TouchArea aria-label="Fechar" reach={10} onPress={onPress}>
    <Icons icon="Fechar" />
  </TouchArea>
);
