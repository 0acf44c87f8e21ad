import { withDots } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import type { Cents } from '@/core/text';
import { Money } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import { bankDay } from '@/journeys/source/bankDay';
import type { Debits } from '../../authorisation/debits';
import { VehicleFinancingConstants } from '../constants';
import { trackingFor } from '../figures';
import type { Conditions, InstallmentOption } from '../records';
import type { Choices } from './pickers';

export interface Draft {
  isNewVehicle: boolean;
  vehicleChosen?: string;
  vehicle: Choices;
  vehicleValue: Cents;
  financingValue: Cents;
  /** "DD/MM/YYYY" */
  firstDue: string;
  skipped: number[];
  simulationNumber?: number;
  option?: InstallmentOption;
  debits?: Debits;
  isSent?: boolean;
}

export const hasChosen = ({ vehicleChosen }: Draft) => vehicleChosen === VehicleFinancingConstants.VEHICLE_CHOSEN;

/** Where it will be registered doesn't change what a vehicle costs. */
const pricedVehicle = (draft: Draft) => hasChosen(draft) && { ...draft.vehicle, uf: undefined };

/** Customers who only want to know the cost choose the vehicle after seeing the instalments. */
export const vehicleFlow = defineFlow<Draft>({
  steps: [
    { name: 'VehicleCreditChooseVehicle', applies: hasChosen },
    { name: 'VehicleCreditValues', dependsOn: pricedVehicle },
    { name: 'VehicleCreditInstallments' },
    { name: 'VehicleCreditChooseVehicle', applies: (draft) => !hasChosen(draft) },
    { name: 'VehicleCreditDebitAuthorization' },
    { name: 'VehicleCreditSummary' },
  ],
  tracking: trackingFor,
});

/** Starts with the data of a proposal that the customer didn't finish earlier in this login. */
export function beginProposal(start: Pick<Draft, 'isNewVehicle' | 'vehicleChosen'>, navigation: Navigation) {
  const isLeft = ({ isNewVehicle, isSent }: Draft, isOpen: boolean) => !isOpen && !isSent && isNewVehicle === start.isNewVehicle;
  if (vehicleFlow.continue(isLeft, start, navigation)) return;
  const empty: Omit<Draft, 'isNewVehicle'> = {
    vehicle: {},
    vehicleValue: 0,
    financingValue: 0,
    skipped: [],
    firstDue: bankDay(30),
  };
  vehicleFlow.begin({ ...empty, ...start }, navigation);
}

export const conditionsOf = (draft: Draft): Conditions => ({
  isNewVehicle: draft.isNewVehicle,
  vehicleValue: Money.reais(draft.vehicleValue),
  financingValue: Money.reais(draft.financingValue),
  firstDueDate: withDots(draft.firstDue),
  monthsJumps: draft.skipped,
});
