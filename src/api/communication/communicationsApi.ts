import { path } from '@/platform/http';

import { cloudFunctions } from '../serviceClient';

/** A message for the person, which a drawer shows. Without an `id`, there is no new message. */
export type Communication = {
  id?: string;
  /** The routes on which it may be shown. */
  screens?: string[];
  title?: string;
  subtitle?: string;
  /** "HIGHLIGHT_TEXT" in a description is replaced by the first highlighted text. */
  description?: string;
  descriptionHighlight?: string[];
  cardSubtitle?: string;
  cardDescription?: string;
  cardDescriptionHighlight?: string[];
  theme?: { icon?: { name?: string; color?: string; backgroundColor?: string } };
  buttonText?: string;
  buttonLink?: string;
  viewEventProperty?: string;
  actionEventProperty?: string;
};

export const communicationsApi = {
  getNewCommunication: () =>
    cloudFunctions.get<Communication>('/tarvio-notification/communication/user/new', { needs: {}, none: {} }),

  setCommunicationAsViewed: (id: string) =>
    cloudFunctions.post(path`/tarvio-notification/communication/${id}/status/read`),
};
