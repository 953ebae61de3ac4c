import { Fragment } from 'react';

import type { Debit } from '@/api/debits/debits';
import { IpvaExperienceInfoCard } from '@/components/ipva/IpvaExperienceInfoCard';
import { Box, Separator, Typography } from '@/design-system';

type IpvaOptionsProps = {
  debits: Debit[];
  /** The title if the debits have no description. */
  title: string;
  onPress: (debit: Debit, index: number) => void;
};

/** The debits for one way to pay the IPVA. */
export const IpvaOptions = ({ debits, title, onPress }: IpvaOptionsProps) =>
  debits.length > 0 && (
    <Box>
      <Typography type="subtitle2" role="heading" mb="8px">
        {debits[0]!.description || title}
      </Typography>
      {debits.map((debit, index) => (
        <Fragment key={debit.id}>
          {index > 0 && (
            <Box py="12px">
              <Separator color="brand_secondary_darkest" />
            </Box>
          )}
          <IpvaExperienceInfoCard debit={debit} onPress={() => onPress(debit, index)} />
        </Fragment>
      ))}
    </Box>
  );
