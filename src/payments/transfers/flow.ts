import { DateUtil } from '@/core/date';
import { Money } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import { bankDay } from '@/journeys/source';
import type { TransferDraft, TransferFlowParameters } from './draft';

export const transferFlow = defineFlow<TransferDraft>({
  steps: [
    { name: 'TransferSettingValue' },
    { name: 'RepeatTransferOptions', applies: ({ repeatActive }) => repeatActive },
    { name: 'TransferConfirmation' },
  ],
});

export const lastDay = () => bankDay(365);

const DAY = 'DD/MM/YYYY';
const canBeChosen = (day: string) => DateUtil.isSameOrBefore(bankDay(), day, DAY) && DateUtil.isSameOrBefore(day, lastDay(), DAY);

/** Spoken amounts and dates may be invalid. They are dropped, and the customer enters them. */
export function draftOfParameters(parameters: TransferFlowParameters): TransferDraft {
  const { value = 0, date, selectedOption, profileUserDataParms, ...given } = parameters;
  return {
    ...given,
    beneficiary: profileUserDataParms ?? {},
    amount: Money.max(0, Money.cents(value) || 0),
    date: date && canBeChosen(date) ? date : bankDay(),
    source: selectedOption,
    repeatActive: false,
  };
}
