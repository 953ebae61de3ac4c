import { type ComponentRef, use, useState } from 'react';
import { type LayoutChangeEvent, Platform, type View } from 'react-native';

import { Box, type BoxProps, colors, Icons, Row, Typography } from '@/design-system';
import { Checkable } from '@/design-system/Checkable';
import { Drawer, DrawerScroller } from '@/design-system/Drawer';
import type { DropdownItem } from '@/utils/dropdownItem';

import { ChoiceBox } from './ChoiceBox';
import type { FieldVariant } from './FieldFrame';

export type OptionPickerProps = {
  label?: string;
  options: DropdownItem[];
  selectedValue?: unknown;
  onValueChange?: (value: DropdownItem['value'], index: number) => void;
  onClose?: () => void;
  disabled?: boolean;
  hasError?: boolean;
  variant?: FieldVariant;
  frame?: BoxProps;
} & Pick<React.ComponentProps<typeof ChoiceBox>, 'focusRef' | 'described'>;

/** Lets the person choose one of a few options in a sheet. The caller keeps the chosen value. */
export const OptionPicker = ({ options, selectedValue, onValueChange, onClose, ...box }: OptionPickerProps) => {
  const [isOpen, setOpen] = useState(false);
  const selected = options.find(({ value }) => value === selectedValue);
  const hasChosen = selected !== undefined && selected.value !== null;

  const close = () => {
    setOpen(false);
    onClose?.();
  };

  return (
    <>
      <ChoiceBox
        {...box}
        text={hasChosen ? selected.label : undefined}
        placeholder={selected?.label}
        onPress={() => setOpen(true)}
      />
      <Drawer isVisible={isOpen} handleCloseDrawer={close} aria-label={box.label}>
        {box.label ? (
          <Typography type="subtitle2" mb="8px">
            {box.label}
          </Typography>
        ) : null}
        <Box role="radiogroup" aria-label={box.label}>
          {options.map((option, index) =>
            // An option without a label stands for an empty field. It can't be chosen.
            option.label ? (
              <Option
                key={`${option.value}`}
                label={option.label}
                isChecked={hasChosen && option === selected}
                isFirst={option === (hasChosen ? selected : options.find(({ label }) => label))}
                onPress={() => {
                  onValueChange?.(option.value, index);
                  close();
                }}
              />
            ) : null,
          )}
        </Box>
      </Drawer>
    </>
  );
};

type OptionProps = {
  label: string;
  isChecked: boolean;
  /** In a browser, this option gets the focus first. */
  isFirst: boolean;
  onPress: () => void;
};

const Option = ({ label, isChecked, isFirst, onPress }: OptionProps) => {
  const scroller = use(DrawerScroller);

  /** A long list opens at the chosen option. */
  const show = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    scroller?.current?.scrollTo({ y: Math.max(0, layout.y - ROOM_ABOVE), animated: false });

  return (
    <Checkable
      ref={isFirst && Platform.OS === 'web' ? takeFocus : undefined}
      role="radio"
      aria-label={label}
      isChecked={isChecked}
      onPress={onPress}
      onLayout={isChecked ? show : undefined}
    >
      <Row minHeight={48} py="8px" alignItems="center" justifyContent="space-between">
        {/* The longest words, such as "Refinanciamento", must fit beside the check without a break. */}
        <Typography flexShrink={1} weight={isChecked ? 700 : undefined} maxFontSizeMultiplier={1.6}>
          {label}
        </Typography>
        {isChecked && <Icons icon="Check" fill={colors.brand_primary_darkest} />}
      </Row>
    </Checkable>
  );
};

const takeFocus = (option: ComponentRef<typeof View> | null) => option?.focus();

/** Leaves room for the options before the chosen one. */
const ROOM_ABOVE = 120;
