import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { useFormContext } from 'react-hook-form';

import type { CepAddress } from '@/api/postalCode/postalCodeApi';
import { Link, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { useViaCep } from '@/hooks/postalCode/useViaCep';

import { type ControlledInputProps, ExperimentalControlledInput } from './ExperimentalControlledInput';
import { useFormValue } from './useFormValue';

type PostalCodeInputProps = Omit<ControlledInputProps, 'type' | 'validate'> & {
  /** Gets the code's address, to fill the fields below. Gets nothing if the code was changed or doesn't exist. */
  onAddress: (address?: CepAddress) => void;
  /** The form waits until the address is known, because its fields don't let the person type a whole address. */
  needsAddress?: boolean;
  /** The fields that replace the address if the lookup fails, and whether the person has filled them. */
  byHand?: { fields: ReactNode; isWhole: boolean };
};

/** A postal code that finds its address. If the lookup fails, the person can still type the address. */
export const PostalCodeInput = ({ onAddress, needsAddress, byHand, ...field }: PostalCodeInputProps) => {
  const { trigger, getValues } = useFormContext();
  const code = useFormValue<string>(field.name);
  /** The code of the address that is in the form. */
  const filledCode = useRef(code);
  const waiting = useRef<((verdict: boolean | string) => void)[]>([]);
  const { data, isError, isFetching, refetch } = useViaCep(code, {
    onSuccess: ({ data: address }) => {
      filledCode.current = address.erro ? undefined : code;
      onAddress(address.erro ? undefined : address);
    },
  });
  const isUnknown = Boolean(data?.data.erro);
  const isKnown = (data && !isUnknown) || (isError && byHand?.isWhole) || false;

  const dropFormer = useEffectEvent((typed?: string) => {
    if (!filledCode.current || filledCode.current === typed) return;
    filledCode.current = undefined;
    onAddress();
  });
  useEffect(() => dropFormer(code), [code]);

  const verdict: boolean | string = !isUnknown && (!needsAddress || isKnown || 'Precisamos do endereço deste CEP');

  /**
   * A code isn't wrong while its address is loading. If the person continues meanwhile, the check waits for the address.
   */
  const check = (typed: string) => {
    if (typed.length < 8) return false;
    if (!needsAddress || !isFetching) return verdict;
    return new Promise<boolean | string>((tell) => {
      // If the field has another code by then, that code has its own check.
      waiting.current.push((found) => tell(getValues(field.name) !== typed || found));
    });
  };
  useEffect(() => {
    if (!isFetching) for (const tell of waiting.current.splice(0)) tell(verdict);
  }, [isFetching, verdict]);

  useEffect(() => {
    if (isUnknown || (needsAddress && isKnown)) void trigger(field.name);
  }, [isUnknown, needsAddress, isKnown, trigger, field.name]);

  return (
    <>
      <ExperimentalControlledInput
        autoComplete="postal-code"
        placeholder="00000-000"
        validateMessage="CEP inválido"
        // The line is always there, so that the fields below don't move when the address comes.
        disclaimer={isFetching ? 'Buscando o endereço...' : '\u00A0'}
        shouldNotValidateWhileTyping
        {...field}
        type="zip-code"
        validate={check}
      />
      {isError && !isFetching && (
        <>
          <TextRow alignItems="center" justifyContent="space-between" mt="6px" role="alert">
            <Typography type="caption" flexShrink={1} mr="16px">
              Não conseguimos buscar o endereço.{!needsAddress && ' Você pode preencher os campos.'}
            </Typography>
            <Link text="Tentar de novo" type="DARK" onPress={() => void refetch()} />
          </TextRow>
          {byHand?.fields}
        </>
      )}
    </>
  );
};
