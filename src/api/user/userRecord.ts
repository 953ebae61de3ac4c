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
  blockedFeatures?: {
    CNH_DISABLE_HOME_CARD?: boolean;
    CNH_MAINTENANCE?: boolean | Record<string, unknown>;
    CNH_SOON?: { value?: boolean };
  };
};
