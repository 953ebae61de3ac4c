import { useController } from 'react-hook-form';

import { AcceptableTerms } from '@/components/terms/AcceptableTerms';

/** The terms bound to the form value `name`: the form passes only with them accepted. */
export const ControlledAcceptableTerms = ({ name }: { name: string }) => {
  const { field } = useController({ name, rules: { required: true } });
  return <AcceptableTerms isAccepted={Boolean(field.value)} onToggleAccept={() => field.onChange(!field.value)} />;
};
