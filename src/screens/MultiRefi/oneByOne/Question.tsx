import { type ComponentProps, useEffect, useEffectEvent } from 'react';

import { visualizouUpperFunnelTarvioEmprestimos } from '@/analytics/funnels/multiRefi';
import { FormStep } from '@/components/forms/FormStep';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';

import type { MultiRefiFormValues } from '../form';

type QuestionProps = Omit<ComponentProps<typeof FormStep>, 'headerTitle' | 'totalSteps' | 'fixedButton' | 'fields'> & {
  fields: RowOf<MultiRefiFormValues>[];
  /** The question's name in the analytics. */
  view: Parameters<typeof visualizouUpperFunnelTarvioEmprestimos>[0];
};

/** One of the twelve questions, on its own page. */
export const Question = ({ view, ...step }: QuestionProps) => {
  const tellView = useEffectEvent(() => visualizouUpperFunnelTarvioEmprestimos(view));
  useEffect(() => tellView(), []);
  return <FormStep headerTitle="Tarvio Empréstimos" totalSteps={12} fixedButton {...step} />;
};
