import { Fragment } from 'react';

import type { Debit } from '@/api/debits/debits';
import { IpvaExperienceInfoCard } from '@/components/ipva/IpvaExperienceInfoCard';
import { Box, Separator, Typography } from '@/design-system';

type IpvaOptionsProps = {
  debits: Debit[];
  /** Where the debits don't say what they are. */
  title: string;
  onPress: (debit: Debit, index: number) => void;
};

/** The debits that pay the IPVA in one way. */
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
