/** The app-wide drawers, as features register and open them. */
export const DrawerNames = {
  TOUR_DEBITS: 'TourDebits',
  TOUR_FIPE: 'TourFipe',
  TOUR_LICENSING_DEBITS: 'TourLicensingDebits',
  IPVA_OVERDUE: 'IpvaOverdue',
  IPVA_OVERDUE_WITH_CREDIT: 'IpvaOverdueWithCredit',
  LICENSING_DEBITS: 'LicensingDebits',
  COMMUNICATION_DRAWER: 'CommunicationDrawer',
  CRLV_DRAWER: 'CrlvDrawer',
} as const;
