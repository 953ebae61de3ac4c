import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { sendEventAndBraze } from '@/analytics/analytics';
import { CardProgressIpva } from '@/components/ipva/CardProgressIpva';
import { IpvaExperienceInfoCard } from '@/components/ipva/IpvaExperienceInfoCard';
import { Box, Button, colors, Drawer, Icons, Link, Row, Typography } from '@/design-system';
import { DrawerBody, DrawerFooter, DrawerHeader } from '@/design-system/Drawer';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';
import { useIpvaStateConfig } from '@/hooks/ipva/useIpvaStateConfig';
import { usePayIpva } from '@/hooks/ipva/usePayIpva';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { getItems, isPlanUnderWay } from './getItems';

export const IpvaCards = () => {
  const { uf } = useVehicle().data;
  const { ipvaDebits } = useIpvaExperience();
  const { ipvaYear } = useIpvaStateConfig();
  const pay = usePayIpva();
  const items = getItems(uf, ipvaDebits);
  const [first] = items;
  if (!first) return null;

  return (
    <Box mb="24px" py="16px" borderRadius="8px" bg={colors.brand_primary_light}>
      <Row alignItems="center" justifyContent="space-between" px="24px" mb="16px">
        <Row alignItems="center" flexShrink={1}>
          <Icons icon="Automovel" fill={colors.neutral_darkest} />
          <Typography type="subtitle2" weight={700} role="heading" ml="8px" flexShrink={1}>
            {`IPVA ${ipvaYear}`}
          </Typography>
        </Row>
        <KnowMore uf={uf} />
      </Row>
      {isPlanUnderWay(uf, ipvaDebits) ? (
        <Box px="24px">
          <CardProgressIpva
            debit={first}
            remainingAmount={ipvaDebits.uniqueQuotaIPVA?.[0]?.amount}
            hasOverdue={items.some(({ isOverdue }) => isOverdue)}
          />
        </Box>
      ) : items.length === 1 ? (
        <Box px="24px">
          <IpvaExperienceInfoCard type="CARROUSEL_EXPANDED" debit={first} onPress={() => pay(first)} />
        </Box>
      ) : (
        <ScrollView
          horizontal
          tabIndex={0}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.carousel}
        >
          {items.map((debit) => (
            <IpvaExperienceInfoCard key={debit.id} type="CARROUSEL" debit={debit} onPress={() => pay(debit)} />
          ))}
        </ScrollView>
      )}
    </Box>
  );
};

/** The state's own text about the ways to pay, if there is one. */
const KnowMore = ({ uf }: { uf: string }) => {
  const [isOpen, setOpen] = useState(false);
  const config = useIpvaStateConfig();
  const { mainTitle, uniqueQuota, installmentQuota } = config.carouselMoreInformationDrawer;
  const blocks = [uniqueQuota, installmentQuota].filter((block) => block?.title && block.text);
  if (!config.isEnableForState || !config.carouselMoreInformationEnabled || blocks.length === 0) return null;

  const open = () => {
    sendEventAndBraze('SECAO_IPVA_HOME_CLICOU_SAIBA_MAIS', { estado: uf });
    setOpen(true);
  };
  const close = () => setOpen(false);
  const title = mainTitle || `Informações IPVA ${config.ipvaYear}`;
  return (
    <>
      <Link role="button" text="Saiba mais" icon="Info" color={colors.neutral_darkest} onPress={open} />
      <Drawer isVisible={isOpen} handleCloseDrawer={close} aria-label={title}>
        <DrawerHeader>
          <Typography type="subtitle1" role="heading" align="center" mb="24px">
            {title}
          </Typography>
        </DrawerHeader>
        <DrawerBody>
          {blocks.map((block) => (
            <Box key={block.title} mb="24px">
              <Typography type="subtitle2">{block.title}</Typography>
              <Typography type="body2">{block.text}</Typography>
            </Box>
          ))}
        </DrawerBody>
        <DrawerFooter>
          <Button contained text="Valeu, Tarvio!" onPress={close} />
        </DrawerFooter>
      </Drawer>
    </>
  );
};

const styles = StyleSheet.create({ carousel: { paddingHorizontal: 24, gap: 24 } });
