/** The signed-in person's record in the back end. */
export type UserRecord = {
  phone?: string;
  name?: string;
  email?: string;
  cpf?: string;
  birthDate?: string;
  /** The state of the driver's licence. */
  state?: string;
  lastPlate?: string;
  /** The id of the current vehicle. */
  lastVehicleId?: number;
  /** The person has just saved another vehicle, and the record doesn't name it yet. Only the app knows that. */
  isVehicleLate?: boolean;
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
  /** True if the back end allows the app to ask for a rating now. */
  shouldSeeReviewInApp?: boolean;
  adjustAdId?: string;
  googleAdId?: string;
  appleIdfa?: string;
  /** These are cleared when the CPF changes, because they belonged to the former one. */
  cnh?: string;
  total_de_pontos?: string;
  blockedFeatures?: {
    CNH_DISABLE_HOME_CARD?: boolean;
    CNH_MAINTENANCE?: boolean | { value?: boolean; title?: string; subtitle?: string; checkBoxText?: string };
    CNH_SOON?: { value?: boolean; overline?: string; newTitle?: string; subtitle?: string; checkBoxText?: string };
  };
};
