import { outsidePage } from '@/platform/outsidePage';

/** BV's web pages. If the build doesn't set BV's site, a page with this title replaces them. */
const page = (path: string, title: string) =>
  process.env.EXPO_PUBLIC_BV_SITE ? process.env.EXPO_PUBLIC_BV_SITE + path : outsidePage(title);

export const bvLinks = {
  terms: page(
    '/termo-de-uso?idcmpit=bv_menufooter-institucional_termos-uso-bv_all-visits-nova-home_campanha-nova-home_link-text-redirect-footer-institucional',
    'Termos de uso do BV',
  ),
  privacyPolicy: page(
    '/politica-de-privacidade?idcmpit=bv_menufooter-institucional_politica-privacidade-bv_all-visits-nova-home_campanha-nova-home_link-text-redirect-footer-institucional',
    'Política de privacidade do BV',
  ),
  support: page(
    '/atendimento?idcmpit=bv_menufooter_atendimento-bv-fale-com-gente_all-visits-nova-home_campanha-nova-home_link-text-redirect-menu-atendimento',
    'Atendimento do BV',
  ),
};
