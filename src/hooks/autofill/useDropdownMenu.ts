import { useState } from 'react';

import { getMMKVAutoFill, removeMMKVAutoFill, setMMKVAutoFill } from '@/platform/autofill/autofill';
import type { AutofillKey } from '@/platform/autofill/keys';
import type { DropdownItem } from '@/utils/dropdownItem';
import { maybeJSONParse } from '@/utils/json';

type Value = DropdownItem['value'];
type Items = DropdownItem[] | ((now: DropdownItem[]) => DropdownItem[]);

/** The options and the choice of a dropdown outside a form. With a key, the device remembers the choice. */
export const useDropdownMenu = (items: DropdownItem[], key?: AutofillKey) => {
  const [initial] = useState(items);
  const [remembered] = useState(() => (key ? readItem(key) : undefined));
  const [options, setOptions] = useState(() => (remembered ? withItem(initial, remembered) : initial));
  const [selectedValue, setSelectedItem] = useState<Value>(remembered?.value ?? initial[0]?.value ?? null);

  // Screens set the options in effects that run again when the options change. So equal options must stay the same array.
  const setItems = (next: Items) =>
    setOptions((now) => {
      const wanted = typeof next === 'function' ? next(now) : next;
      return JSON.stringify(wanted) === JSON.stringify(now) ? now : wanted;
    });

  return {
    options,
    selectedValue,
    initialValue: initial[0],
    setItems,
    setSelectedItem,
    onValueChange: (value: Value, _index?: number, list = options) => {
      const item = list.find((option) => option.value === value);
      if (key && item) setMMKVAutoFill(key, JSON.stringify(item));
      setSelectedItem(value);
    },
    setItemsAndSelect: (next: Items) => {
      setItems(next);
      setSelectedItem((typeof next === 'function' ? next(options) : next)[0]?.value ?? null);
    },
    clearValue: () => {
      if (key) removeMMKVAutoFill(key);
      setSelectedItem(null);
    },
  };
};

/** A choice without a label can't be shown, so it is ignored. */
const readItem = (key: AutofillKey) => {
  const item = maybeJSONParse(getMMKVAutoFill(key)) as Partial<DropdownItem> | null;
  return item?.label ? (item as DropdownItem) : undefined;
};

const withItem = (items: DropdownItem[], item: DropdownItem) =>
  items.some(({ label, value }) => label === item.label && value === item.value) ? items : [...items, item];
