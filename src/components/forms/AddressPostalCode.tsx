import { type ComponentProps, useRef, useState } from 'react';
import { useFormContext } from 'react-hook-form';

import type { CepAddress } from '@/api/postalCode/postalCodeApi';

import { PostalCodeInput } from './PostalCodeInput';

type Piece = Exclude<keyof CepAddress, 'erro'>;

type AddressPostalCodeProps = Omit<ComponentProps<typeof PostalCodeInput>, 'onAddress'> & {
  /** The form value that takes each piece of the address. */
  fills: Partial<Record<Piece, string>>;
};

/**
 * A postal code that fills the fields of its address. They go with a code that is changed, but what was typed by hand stays.
 */
export const AddressPostalCode = ({ fills, ...field }: AddressPostalCodeProps) => {
  const { getValues, setValue, clearErrors } = useFormContext();
  const pieces = Object.entries(fills) as [Piece, string][];
  // Shown again, the form still has the address of its code, perhaps corrected by hand. A street alone may have been typed.
  const proof = fills.uf ?? fills.logradouro;
  const [isThere] = useState(() => Boolean(proof && getValues(proof)));
  const hasFilled = useRef(isThere);
  const keeps = useRef(isThere);

  const fill = (found?: CepAddress) => {
    const isKept = found ? keeps.current : !hasFilled.current;
    keeps.current = false;
    if (isKept) return;
    hasFilled.current = Boolean(found);
    for (const [piece, name] of pieces) setValue(name, found?.[piece] ?? (piece === 'uf' ? null : ''));
    clearErrors(pieces.map(([, name]) => name));
  };

  return <PostalCodeInput {...field} onAddress={fill} />;
};
