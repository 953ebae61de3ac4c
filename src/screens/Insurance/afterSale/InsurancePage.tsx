import type { ComponentProps, ReactNode } from 'react';

import type { InsuranceOrder } from '@/api/insurance/insurance';
import { Loading } from '@/components/feedback/Loading';
import { TryAgain } from '@/components/feedback/TryAgain';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { Box, colors } from '@/design-system';

type InsurancePageProps = Pick<ComponentProps<typeof ServicesLayout>, 'headerTitle'> & {
  insurance: {
    data?: InsuranceOrder;
    isLoading: boolean;
    isError: boolean;
    isFetching: boolean;
    refetch: () => unknown;
  };
  /** The message if there is no such insurance. */
  missing: string;
  children: (insurance: InsuranceOrder) => ReactNode;
};

/** The frame of a page about one insurance. */
export const InsurancePage = ({ headerTitle, insurance, missing, children }: InsurancePageProps) => {
  const { data, isLoading, isError, isFetching, refetch } = insurance;
  const isWaiting = !data && isLoading;
  const problem = isError ? (data ? OUTDATED : FAILED) : !data && missing;
  return (
    <ServicesLayout
      headerTitle={headerTitle}
      fixedBackgroundColor={colors.neutral_lightest}
      containerProps={{ px: '0px' }}
    >
      {isWaiting && <Loading />}
      {!isWaiting && problem && (
        <Box p="24px">
          <TryAgain text={problem} onPress={refetch} isTrying={isFetching} />
        </Box>
      )}
      {data && children(data)}
    </ServicesLayout>
  );
};

const FAILED = 'Não conseguimos carregar o seu seguro. Confira sua conexão e tente de novo.';
const OUTDATED = 'Não conseguimos atualizar o seu seguro. Ele pode ter mudado.';
