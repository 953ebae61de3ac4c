import { backend } from '@test/backend';

import { getAllUserFeatureAndControlTags } from './featureTags';
import { getAllTestABConfig } from './testAB';

it('names what is switched on, what is compared with, and what the server knows besides', async () => {
  expect(getAllUserFeatureAndControlTags()).toEqual({ featureTags: [], controlTags: [] });

  Object.assign(backend.db.remoteConfig, {
    test_ab_new_checkout_v2: true,
    test_ab_two_credit_cards: 'control',
    test_ab_comprovantes_no_app: 'test',
    test_ab_whats_new_users_non_buyers: 'control',
    knowledge_pill_config: { tag: 'novo', pills: [] },
    stories_config: { tag: 'control', stories: [] },
  });
  await getAllTestABConfig();

  expect(getAllUserFeatureAndControlTags(['NewCheckout', 'SaveCreditCard'])).toEqual({
    featureTags: ['NewCheckout', 'KnowledgePillsnovo', 'ComprovantesNoAPP', 'SaveCreditCard'],
    controlTags: ['TwoCreditCards_control', 'WhatsappButtonHomeNewUsers_control', 'StoriesConfigcontrol_control'],
  });
});
