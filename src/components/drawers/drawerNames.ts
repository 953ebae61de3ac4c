/** The names of the app-wide drawers. Features register and open them by name. */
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
