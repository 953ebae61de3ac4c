import type { PickedFile } from '@/platform/pickFile';

type Kind = { name: string; types: string[]; endings: string[] };

/**
 * The file types that lenders accept, with their common names. Some devices report a file's type, and others only its name.
 */
const KINDS: Kind[] = [
  { name: 'JPG', types: ['image/jpeg', 'image/jpg'], endings: ['jpg', 'jpeg'] },
  { name: 'PNG', types: ['image/png'], endings: ['png'] },
  { name: 'PPM', types: ['image/x-portable-pixmap'], endings: ['ppm'] },
  { name: 'TIF', types: ['image/tiff'], endings: ['tif', 'tiff'] },
  {
    name: 'DOCX',
    types: ['application/vnd.openxmlformats-officedocument.wordprocessingml.document'],
    endings: ['docx'],
  },
  { name: 'PDF', types: ['application/pdf'], endings: ['pdf'] },
];

const ANY = 'application/octet-stream';

const kindsOf = (types: string[]) => KINDS.filter((kind) => types.includes(kind.types[0]!));

/** Some file pickers also allow other types than the app asked for. If the type is unknown, the file may be right. */
export const isOfKind = ({ type = ANY, name = '' }: PickedFile, types: string[]) => {
  const kinds = kindsOf(types);
  if (type && type !== ANY) return kinds.some((kind) => kind.types.includes(type.toLowerCase()));
  const ending = /\.(\w+)$/.exec(name)?.[1]?.toLowerCase();
  return !ending || kinds.some(({ endings }) => endings.includes(ending));
};

/** The types as a list in words, such as "JPG, PNG e PDF". */
export const namesOf = (types: string[]) => {
  const names = kindsOf(types).map(({ name }) => name);
  return [names.slice(0, -1).join(', '), names.at(-1)].filter(Boolean).join(' e ');
};
