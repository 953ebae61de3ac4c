import type { ComponentType } from 'react';

import { CrlvBuyCard } from '@/components/crlv/CrlvBuyCard';
import { CrlvsCard } from '@/components/crlv/CrlvsCard';
import { FipeSection } from '@/components/fipe/FipeSection';
import { InProgressServiceSection } from '@/components/insurance/InProgressServiceSection';
import { MaybeMeuSeguroCard } from '@/components/insurance/MaybeMeuSeguroCard';
import { KnowledgePill } from '@/components/knowledge/KnowledgePill';
import { HomeLicensing } from '@/components/licensing/HomeLicensing';
import { MaybeStoriesButton } from '@/components/stories/MaybeStoriesButton';

import { HomeAdoptionServicesWithTour } from './HomeAdoptionServicesWithTour';
import { HomeDebitsList } from './HomeDebitsList';
import { HomeHeader } from './HomeHeader';
import { HomeSocialSeal } from './HomeSocialSeal';
import { HomeVehicleSituation } from './HomeVehicleSituation';
import { HomeWithoutVehicle } from './HomeWithoutVehicle';
import { InviteFriendsCard } from './InviteFriendsCard';
import { IpvaSection } from './IpvaSection';
import { DriverLicenseHomeV2 } from './license/DriverLicenseHomeV2';
import { MaybeOrderCardHome } from './MaybeOrderCardHome';

const HomeStories = () => <MaybeStoriesButton screen="HOME" />;

const HomeServices = () => <InProgressServiceSection sourceScreen="Home" />;

const HomeKnowledgePill = () => <KnowledgePill screen="HOME" component="CARD_OF_HOME" mb="24px" />;

type HomeCard = {
  /** Also used in the error report if the card fails. */
  name: string;
  component: ComponentType;
};

/** Home's cards from top to bottom. Each card decides by itself whether it shows, and ends with its own margin of 24 px. */
export const cards: HomeCard[] = [
  { name: '<HomeHeader />', component: HomeHeader },
  { name: '<MaybeStoriesButton', component: HomeStories },
  { name: '<HomeLicensing />', component: HomeLicensing },
  { name: '<MaybeOrderCardHome />', component: MaybeOrderCardHome },
  { name: '<DriverLicenseHomeV2 />', component: DriverLicenseHomeV2 },
  { name: '<IpvaSection />', component: IpvaSection },
  { name: '<HomeWithoutVehicle />', component: HomeWithoutVehicle },
  { name: '<HomeVehicleSituation />', component: HomeVehicleSituation },
  { name: '<FipeSection />', component: FipeSection },
  { name: '<CrlvsCard />', component: CrlvsCard },
  { name: '<KnowledgePill />', component: HomeKnowledgePill },
  { name: '<MaybeCrlvBuyCard />', component: CrlvBuyCard },
  { name: '<MeuSeguroSuhaiCard />', component: MaybeMeuSeguroCard },
  { name: '<HomeDebitsList />', component: HomeDebitsList },
  { name: '<HomeAdoptionServicesWithTour />', component: HomeAdoptionServicesWithTour },
  { name: '<InProgressServiceSection />', component: HomeServices },
  { name: '<SocialSeal />', component: HomeSocialSeal },
  { name: '<InviteFriendsCard />', component: InviteFriendsCard },
];
