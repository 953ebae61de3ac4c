import { useState } from 'react';

import { setUserEmailBraze } from '@/analytics/analytics';
import { Box, Button } from '@/design-system';
import { tellName } from '@/hooks/signUp/tellName';
import { useAppDispatch } from '@/store/hooks';
import { saveOrFindUser } from '@/store/user/saveOrFindUser';
import { isValidEmail } from '@/utils/validation';

import { failureText } from '../feedback/failureText';
import { InlineError } from '../feedback/InlineError';
import { PrimaryInput } from '../forms/PrimaryInput';

const FIELDS = {
  name: {
    label: 'Nome',
    useCase: 'CHANGE_USER_NAME',
    isValid: (name: string) => name !== '',
    tell: tellName,
    input: { autoComplete: 'name' },
  },
  email: {
    label: 'E-mail',
    useCase: 'CHANGE_USER_EMAIL',
    isValid: isValidEmail,
    tell: setUserEmailBraze,
    input: { autoComplete: 'email', autoCapitalize: 'none', keyboardType: 'email-address' },
  },
} as const;

export type ProfileField = keyof typeof FIELDS;

type EditProfileFormProps = { field: ProfileField; onSaved: () => void };

export const EditProfileForm = ({ field, onSaved }: EditProfileFormProps) => {
  const { label, useCase, isValid, tell, input } = FIELDS[field];
  const dispatch = useAppDispatch();
  const [text, setText] = useState('');
  const [isInvalid, setInvalid] = useState(false);
  const [isSaving, setSaving] = useState(false);
  const [failure, setFailure] = useState('');

  const save = async () => {
    const value = text.trim();
    if (!isValid(value)) return setInvalid(true);
    setSaving(true);
    setFailure('');
    try {
      await dispatch(saveOrFindUser({ [field]: value }, { useCase }, (user) => user[field] === value));
      tell(value);
      onSaved();
    } catch (error) {
      setFailure(failureText(error));
      setSaving(false);
    }
  };

  return (
    <>
      <Box flex={1} pt="24px">
        <PrimaryInput
          {...input}
          label={label}
          focus
          value={text}
          onChangeText={(typed) => {
            setText(typed);
            setInvalid(false);
          }}
          onSubmitEditing={save}
          editable={!isSaving}
          error={isInvalid}
          errorMsg={`${label} inválido`}
        />
      </Box>
      {failure ? <InlineError text={failure} /> : null}
      <Button contained text="Salvar" onPress={save} disabled={isSaving} isLoading={isSaving} />
    </>
  );
};
