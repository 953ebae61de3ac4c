import { Icons } from '@/design-system';
import { color } from '@/design-system/legacyPalette';
import { TouchArea, type TouchAreaProps } from '@/design-system/TouchArea';

export const BackButton = ({ white, ...touch }: TouchAreaProps & { white?: boolean }) => (
  <TouchArea aria-label="Voltar" reach={10} {...touch}>
    <Icons icon="SetaEsquerda" fill={white ? color.greyFive : color.black} />
  </TouchArea>
);
