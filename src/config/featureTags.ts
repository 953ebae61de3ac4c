import { members } from '@/utils/members';

import { getTestABConfig, type TestABConfig } from './testAB';

/** The experiments and features that a person's tags can name. */
export const FEATURE_TAGS = {
  ...members(
    'AsyncDebits',
    'OnboardingLite',
    'NewCheckout',
    'NewLicensingBlockingRule',
    'CardDebitsOnboarding',
    'AsyncVehicleBasicData',
    'BoletoFlex',
    'AsyncVehicleBasicDataOnboarding',
    'OnboardingDebitsWithIPVAExperience',
    'TariffRemovalLayout',
    'WhatsappButtonHome',
    'WhatsappButtonHomeNewUsers',
    'RefactoredOnboarding',
    'NewCrlvCard',
    'RequestUfOnboarding',
    'RequestUfChangePlate',
    'KnowledgePills',
    'TwoCreditCards',
    'SaveCreditCard',
    'CTAToCheckoutInHome',
    'StoriesConfig',
    'NavigateToCrlv',
  ),
  ComprovantesNoApp: 'ComprovantesNoAPP',
} as const;

/** The features that are on for this person, and the experiments in which they are in the control group. */
export const getAllUserFeatureAndControlTags = (
  extraFeatureTags?: string[] | null,
  extraControlTags?: string[] | null,
) => {
  const tests = getTestABConfig();
  const entries = EXPERIMENTS.map(([tag, ...fields]) =>
    readEntry(
      tag,
      fields.map((field) => tests[field]),
    ),
  );
  const tagsOf = (group: string) => entries.filter((entry) => entry.group === group).map(({ tag }) => tag);
  return {
    featureTags: unique(tagsOf('test'), extraFeatureTags),
    controlTags: unique(
      tagsOf('control').map((tag) => `${tag}_control`),
      extraControlTags,
    ),
  };
};

/** Each tag with the fields of its experiment. The back end reads the tags in this order. */
const EXPERIMENTS: [tag: string, ...fields: (keyof TestABConfig)[]][] = [
  [FEATURE_TAGS.AsyncDebits, 'asyncDebits'],
  [FEATURE_TAGS.OnboardingLite, 'onboardingLite'],
  [FEATURE_TAGS.NewCheckout, 'newCheckout'],
  [FEATURE_TAGS.NewLicensingBlockingRule, 'newLicensingBlockingRule'],
  [FEATURE_TAGS.CardDebitsOnboarding, 'cardDebitsOnboarding'],
  [FEATURE_TAGS.AsyncVehicleBasicData, 'asyncVehicleBasicData'],
  [FEATURE_TAGS.BoletoFlex, 'boletoFlex'],
  [FEATURE_TAGS.AsyncVehicleBasicDataOnboarding, 'asyncVehicleBasicDataOnboarding'],
  [FEATURE_TAGS.OnboardingDebitsWithIPVAExperience, 'testABOnboardingIpvaExperience'],
  [FEATURE_TAGS.TariffRemovalLayout, 'testABTariffRemovalLayout'],
  [FEATURE_TAGS.WhatsappButtonHome, 'testABWhatsappButtonHome'],
  [FEATURE_TAGS.RefactoredOnboarding, 'testABRefactoredOnboarding'],
  [FEATURE_TAGS.NewCrlvCard, 'testABNewCrlvCard'],
  [FEATURE_TAGS.TwoCreditCards, 'testABTwoCreditCards'],
  [FEATURE_TAGS.RequestUfOnboarding, 'testABRequestVehicleUfOnboarding'],
  [
    FEATURE_TAGS.WhatsappButtonHomeNewUsers,
    'testABWhatsappButtonHomeForNewUsersBuyer',
    'testABWhatsappButtonHomeForNewUsersNonBuyer',
  ],
  [FEATURE_TAGS.KnowledgePills, 'knowledgePillConfig'],
  [FEATURE_TAGS.StoriesConfig, 'storiesConfig'],
  [FEATURE_TAGS.ComprovantesNoApp, 'testABComprovantesNoApp'],
  [FEATURE_TAGS.CTAToCheckoutInHome, 'testABCTAToCheckoutInHome'],
  [FEATURE_TAGS.RequestUfChangePlate, 'testABRequestVehicleUfChangePlate'],
  [FEATURE_TAGS.NavigateToCrlv, 'testABNavigateToCrlv'],
];

/** A field is a switch, the name of a group, or a record. A record has its own tag for each variant. */
const readEntry = (tag: string, values: unknown[]) => {
  const variant = (values[0] as { tag?: string } | null)?.tag;
  if (variant) return { tag: tag + variant, group: variant === 'control' ? 'control' : variant === '-' ? '' : 'test' };
  if (values.some((value) => value === true || value === 'test')) return { tag, group: 'test' };
  return { tag, group: values.includes('control') ? 'control' : '' };
};

const unique = (tags: string[], extra?: string[] | null) => [...new Set([...tags, ...(extra ?? [])])];
