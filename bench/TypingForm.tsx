import { FormProvider, useForm } from 'react-hook-form';
import { ScrollView } from 'react-native';

import { type ControlledFieldDescriptor, useCanSubmit } from '@/components/forms/controlledFields';
import { RenderControlledFieldList } from '@/components/forms/RenderControlledFieldList';
import { Button } from '@/design-system';

const TYPES = ['cpf', 'cel-phone', 'money', 'datetime', 'name'] as const;

const items = Array.from({ length: 20 }, (_, index): ControlledFieldDescriptor => {
  const type = TYPES[index % TYPES.length]!;
  return { _type: 'input', name: `form.${type}${index}`, label: `${type} ${index}`, type, required: true };
});

/** A long form as the app draws it, with a button that depends on its values. */
export const TypingForm = () => {
  const form = useForm();
  return (
    <ScrollView>
      <FormProvider {...form}>
        <RenderControlledFieldList items={items} y="16px" />
        <Send />
      </FormProvider>
    </ScrollView>
  );
};

const Send = () => <Button contained text="Enviar" disabled={!useCanSubmit(items)} />;
