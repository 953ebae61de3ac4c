import type { ReactNode } from 'react';

import type { VehicleBlock } from '@/api/vehicle/vehicleRecord';
import { CloseButton } from '@/components/bars/CloseButton';
import { BlockRow } from '@/components/blocks/BlockRow';
import { Box, type ColorName, colors, type IconName } from '@/design-system';

import { DialogCard, DialogText, DialogTitle } from './DialogCard';
import { DialogIcon } from './DialogIcon';

type ModalPopProps = {
  title?: string;
  plate?: string;
  info?: string;
  secondInfo?: string;
  noBoldInfo?: boolean;
  additionalInfos?: { additionalInfosText?: string; additionalRelevantText?: string };
  /** Shown after the texts. */
  links?: ReactNode;
  /** A text about the blocks. It shows only together with them. */
  hint?: { msg: string; help?: boolean };
  blocks?: VehicleBlock[];
  iconType?: string;
  noIcon?: boolean;
  onCloseModal?: () => void;
  firstButton?: ReactNode;
  secondButton?: ReactNode;
  buttonsAside?: boolean;
};

const ICONS: { [type: string]: [IconName, ColorName] } = {
  question: ['Ajuda', 'brand_primary'],
  'question-circle': ['Ajuda', 'brand_secondary'],
  info: ['Info', 'brand_secondary'],
  'success-green': ['Acerto', 'status_success'],
  'blue-info': ['Info', 'status_info'],
};

/** The card of the older dialogs. The caller puts it into a layer, and opens and closes that layer. */
export const ModalPop = ({
  title,
  plate,
  info,
  secondInfo,
  noBoldInfo,
  additionalInfos,
  links,
  hint,
  blocks,
  iconType = '',
  noIcon,
  onCloseModal,
  firstButton,
  secondButton,
  buttonsAside,
}: ModalPopProps) => {
  const [icon, color] = ICONS[iconType] ?? ['Warning', 'status_error'];
  const paragraph = { weight: noBoldInfo ? 400 : 700 };

  return (
    <DialogCard padding={25}>
      {onCloseModal && (
        <Box position="absolute" top={12} right={12}>
          <CloseButton onPress={onCloseModal} />
        </Box>
      )}
      {!noIcon && <DialogIcon icon={icon} color={color} />}
      <DialogTitle text={title} />
      <DialogText text={plate} size="24px" />
      <DialogText text={info} {...paragraph} />
      {additionalInfos && (
        <Box mt={-16}>
          <DialogText text={additionalInfos.additionalInfosText} mb="0px" opacity={1} />
          <DialogText text={additionalInfos.additionalRelevantText} opacity={1} />
        </Box>
      )}
      <DialogText text={secondInfo} {...paragraph} />
      {links}
      {blocks?.length ? (
        <>
          <DialogText
            text={hint?.msg}
            customColor={hint?.help ? colors.status_success : colors.status_error}
            opacity={1}
          />
          {blocks.map((block, index) => (
            <BlockRow key={index} block={block} />
          ))}
        </>
      ) : null}
      <Box
        w="100%"
        mt="8px"
        flexDirection={buttonsAside ? 'row' : 'column'}
        justifyContent={buttonsAside ? 'space-between' : undefined}
      >
        {firstButton}
        {secondButton}
      </Box>
    </DialogCard>
  );
};
