/** The keys under which the device keeps what the person typed into a form. Their next form then starts filled in. */
export type AutofillKey =
  | Leaves<
      | typeof MMKVAutoFillKeys
      | typeof BvBankMMKVKAutofillKeys
      | typeof EmprestimoSimMMKVKAutofillKeys
      | typeof SIGN_UP_KEYS
    >
  // The person who paid, and their address.
  | 'checkout.payer'
  // The orders that the person has seen are kept in the same form.
  | 'OLD_ORDERS_IDS';

/**
 * The keys, or their beginnings, of what isn't about a person: the vehicle, the wished loan, the sign-up, the orders. All
 * other answers belong to a CPF, and come back for it alone.
 */
const OF_NOBODY = [
  'autofill.vehicle',
  'autofill.justos.',
  'autofill.fipe',
  'multirefi.vehicle.',
  'proposalVehicleInformation.',
  ...(['brand', 'model', 'type', 'version', 'state', 'vehicleId'] as const).map((name) => `quotationVehicle.${name}`),
  'autofill.desiredLoanAmount',
  'autofill.howManyInstallments',
  'autofill.loanReason',
  'MultiRefiFormIntendedCredit.',
  'loanInformation.',
  'selectedPlan',
  'signUp.',
  'checkout.payer',
  'OLD_ORDERS_IDS',
];

export const isAboutPerson = (key: AutofillKey) => !OF_NOBODY.some((beginning) => key.startsWith(beginning));

type Leaves<Keys> = Keys extends string ? Keys : { [Name in keyof Keys]: Leaves<Keys[Name]> }[keyof Keys];

const keysUnder = <Path extends string, Name extends string>(path: Path, ...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, path + name])) as { [Key in Name]: `${Path}${Key}` };

export const MMKVAutoFillKeys = {
  ...keysUnder(
    'autofill.',
    'birthday',
    'cpf',
    'desiredLoanAmount',
    'email',
    'fipeModelsAndCodesDropdown',
    'fullName',
    'howManyInstallments',
    'jobTitle',
    'loanReason',
    'monthlyIncome',
    'incomeAmount',
    'ownerRelationshipDropdown',
    'professionalSituationDropdown',
    'timeOfEmploymentDropdown',
    'vehicleAccessoriesPackagesDropdown',
    'vehicleBrandDropdown',
    'vehicleFuelTypeDropdown',
    'vehicleModelDropdown',
    'vehicleModelVersionDropdown',
    'zipCode',
    'vehicleNumberOfDoorsDropdown',
  ),
  justosBrand: 'autofill.justos.brand',
  justosModel: 'autofill.justos.model',
  justosFuelType: 'autofill.justos.fuelType',
  bvBankBrandDropdownValue: 'autofill.bvBank.brand',
  bvBankModelDropdownValue: 'autofill.bvBank.model',
  bvBankVehicleTypeDropdownValue: 'autofill.bvBank.vehicleType',
  bvBankVersionDropdownValue: 'autofill.bvBank.version',
  bvBankBorrowerVehicleOwnerDropdownValue: 'autofill.bvBank.borrowerVehicleOwner',
  multiRefiVehicleFipeCode: 'multirefi.vehicle.fipeCode',
  multiRefiVehicleVersion: 'multirefi.vehicle.version',
  multiRefiIntendedCredit: 'MultiRefiFormIntendedCredit.intendedCredit',
} as const;

/** The BV proposal: each key is the field's own path in the form. */
export const BvBankMMKVKAutofillKeys = {
  selectedPlan: 'selectedPlan',
  quotationVehicle: keysUnder(
    'quotationVehicle.',
    'brand',
    'model',
    'type',
    'version',
    'borrowerVehicleOwner',
    'modelYear',
    'state',
    'vehicleId',
  ),
  loanInformation: keysUnder('loanInformation.', 'loanAmount', 'loanTerm'),
  proposalVehicleInformation: keysUnder('proposalVehicleInformation.', 'quiloMeter', 'fuelType', 'color'),
  proposalPersonalInformation: {
    ...keysUnder(
      'proposalPersonalInformation.',
      'phone',
      'cpf',
      'name',
      'email',
      'maritalStatus',
      'motherName',
      'birthDate',
      'profession',
      'professionalType',
      'numberMonthsWorked',
      'incomeAmount',
      'totalAssets',
      'biologicalSex',
      'civilState',
      'documentType',
      'documentNumber',
      'documentIssueDate',
      'documentIssueState',
      'nameIssuingAgency',
      'birthCountry',
      'birthState',
      'birthCity',
    ),
    address: keysUnder(
      'proposalPersonalInformation.address.',
      'zipcode',
      'street',
      'number',
      'complement',
      'neighborhood',
      'city',
    ),
  },
  proposalBankDetails: keysUnder(
    'proposalBankDetails.',
    'bank',
    'agency',
    'agencyDigit',
    'account',
    'accountDigit',
    'accountType',
  ),
} as const;

/** The SIM proposal. */
export const EmprestimoSimMMKVKAutofillKeys = {
  proposalPersonalInformation: keysUnder('sim.proposalPersonalInformation.', 'maritalStatus', 'profession'),
  proposalBankDetails: keysUnder('sim.proposalBankDetails.', 'bank', 'agency', 'account', 'accountDigit'),
} as const;

/** The sign-up. After a reload, the person must not have to start it again. */
export const SIGN_UP_KEYS = keysUnder('signUp.', 'phone', 'plate', 'name', 'email', 'hasAcceptedTerms', 'signedIn');
