import { type DropdownSection, hasSections, type SearchableOptions } from '@/utils/dropdownItem';

/** The options whose label holds what was typed, in capitals or not. A section without one is left out. */
export const matchingSections = (options: SearchableOptions, query: string): DropdownSection[] => {
  const wanted = query.trim().toLowerCase();
  const sections = hasSections(options) ? options : [{ section: '', data: options }];
  return sections
    .map(({ section, data }) => ({ section, data: data.filter(({ label }) => label.toLowerCase().includes(wanted)) }))
    .filter(({ data }) => data.length > 0);
};
