/** The signed-in person as the back end keeps them. */
export type UserRecord = {
  phone?: string;
  name?: string;
  email?: string;
  cpf?: string;
  birthDate?: string;
  /** The state of the driver's licence. */
  state?: string;
  lastPlate?: string;
  /** The current vehicle. */
  lastVehicleId?: number;
  searchedPlates?: string[];
  lastSearchedVehicles?: { licensePlate: string; brand: string; model: string }[];
  platesReasons?: Record<string, string>;
  completedOnboarding?: boolean;
  acceptTerms?: boolean;
  withoutCar?: boolean;
  withoutCnh?: boolean;
  firstLogin?: boolean;
  completedTourIPVA?: boolean;
  completedTourDrawer?: Record<string, boolean>;
  completedNotificationsTour?: boolean;
  lastSeenNewNotificationTooltip?: string;
  completedActions?: Record<string, { date: string }>;
  monitoring?: { debits?: boolean; fipe?: boolean; vehicleRotation?: boolean };
  unsubscribed?: boolean;
  featureTags?: string[];
  /** When the person signed up, in seconds since 1970. */
  generatedAt?: { _seconds?: number };
  /** The back end thinks it a good moment to ask for a rating. */
  shouldSeeReviewInApp?: boolean;
  adjustAdId?: string;
  googleAdId?: string;
  appleIdfa?: string;
  /** Emptied when the CPF changes: they were those of the former one. */
  cnh?: string;
  total_de_pontos?: string;
  blockedFeatures?: {
    CNH_DISABLE_HOME_CARD?: boolean;
    CNH_MAINTENANCE?: boolean | { value?: boolean; title?: string; subtitle?: string; checkBoxText?: string };
    CNH_SOON?: { value?: boolean; overline?: string; newTitle?: string; subtitle?: string; checkBoxText?: string };
  };
};
