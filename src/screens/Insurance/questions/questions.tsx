import type { ComponentType } from 'react';

import {
  MultiInsuranceBonusClassInsurance,
  MultiInsuranceBonusClassSuhai,
  MultiInsuranceCurrentInsurance,
  MultiInsuranceDueDateInsurance,
  MultiInsuranceExtraInfoInsurance,
} from './currentInsurance';
import { MultiInsuranceAddressInfo } from './MultiInsuranceAddressInfo';
import { MultiInsuranceQuizVehicleUsage } from './MultiInsuranceQuizVehicleUsage';
import { MultiInsuranceVehicleInfo } from './MultiInsuranceVehicleInfo';
import { MultiInsuranceDriverInfo, MultiInsuranceIsMainDriver, MultiInsurancePersonalInfo } from './people';
import type { QuestionBeforePlans } from './progress';
import { MultiInsuranceQuizHasSomeProtection, ParkingQuestion } from './quizzes';

/** The questions before a quotation, and one after the choice of a plan. */
export const questions: Record<QuestionBeforePlans | 'MultiInsuranceExtraInfoInsurance', ComponentType> = {
  MultiInsuranceVehicleInfo,
  MultiInsuranceQuizVehicleUsage,
  MultiInsuranceQuizParkAtHomeQuestion: ParkingQuestion,
  MultiInsuranceQuizParkAtWorkQuestion: ParkingQuestion,
  MultiInsuranceQuizParkAtSchoolQuestion: ParkingQuestion,
  MultiInsuranceQuizParkAtOtherWhenNotUsingQuestion: ParkingQuestion,
  MultiInsuranceQuizHasSomeProtection,
  MultiInsuranceCurrentInsurance,
  MultiInsuranceDueDateInsurance,
  MultiInsuranceBonusClassInsurance,
  MultiInsuranceBonusClassSuhai,
  MultiInsuranceAddressInfo,
  MultiInsurancePersonalInfo,
  MultiInsuranceIsMainDriver,
  MultiInsuranceDriverInfo,
  MultiInsuranceExtraInfoInsurance,
};
