import { Separator, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import type { DropdownItem } from '@/utils/dropdownItem';

type SearchableListItemProps = { item: DropdownItem; onPress: () => void };

export const SearchableListItem = ({ item, onPress }: SearchableListItemProps) => (
  <>
    <TouchArea onPress={onPress} withFeedback style={{ minHeight: 48, justifyContent: 'center' }}>
      <Typography>{item.label}</Typography>
    </TouchArea>
    <Separator color="neutral_light" />
  </>
);
