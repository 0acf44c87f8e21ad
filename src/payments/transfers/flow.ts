import { DateUtil, onBankingDay } from '@/core/date';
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

export const lastTransferDay = () => bankDay(365);

const DAY = 'DD/MM/YYYY';
const canBeChosen = (day: string) =>
  DateUtil.isSameOrBefore(bankDay(), day, DAY) && DateUtil.isSameOrBefore(day, lastTransferDay(), DAY);

/** A TED or DOC can only leave on a banking day. What a feature has requested must be paid today, or the bank refuses it. */
export const possibleDay = (
  day: string,
  { formParameters: { entreContasKov }, identifier }: Pick<TransferDraft, 'formParameters' | 'identifier'>,
) => (entreContasKov || identifier !== undefined ? day : DateUtil.format(onBankingDay(DateUtil.newDate(day))));

/** Spoken amounts and dates may be invalid. They are dropped, and the customer enters them. */
export function draftOfParameters(parameters: TransferFlowParameters): TransferDraft {
  const { value = 0, date, selectedOption, profileUserDataParms, ...given } = parameters;
  return {
    ...given,
    beneficiary: profileUserDataParms ?? {},
    amount: Money.max(0, Money.cents(value) || 0),
    date: possibleDay(date && canBeChosen(date) ? date : bankDay(), parameters),
    source: selectedOption,
    repeatActive: false,
  };
}
