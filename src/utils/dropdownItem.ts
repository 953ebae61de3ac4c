/** One option of a dropdown or of a searchable select. */
export type DropdownItem = {
  label: string;
  /** What the form stores. The option that only asks for a choice has none. */
  value: string | number | boolean | null;
};

/** Options under a heading. */
export type DropdownSection = { section: string; data: DropdownItem[] };

/** The options of a searchable select come as one list or under headings. */
export type SearchableOptions = DropdownItem[] | DropdownSection[];

/** The first item of each list of options. It asks for a choice, or says that the options are loading. */
export const defaultDropDownItem = (label: string): DropdownItem[] => [{ label, value: null }];

/** The options of all sections in one list. */
export const getFlattenOptions = (sections: DropdownSection[] = []) => sections.flatMap(({ data }) => data);

export const hasSections = (options: SearchableOptions): options is DropdownSection[] =>
  options[0] !== undefined && 'section' in options[0];
