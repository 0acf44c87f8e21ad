import { readSecret } from '@/core/user';
import { defineFlow } from '@/journeys/flow/flow';
import { goHome } from '@/journeys/flow/goHome';
import { askCardCode, takeCardCode } from '@/journeys/source';
import { run } from '@/journeys/task/run';
import type { BillPlan } from '../shared/cards';
import { afterFailedValidation, type BillDraft } from './draft';
import { contentOf, requestValidateAgreementPaymentData, requestValidateTitlePaymentData } from './operations';
import { CONVENIO_PARAMS, getValueByKey } from './parameters';
import { validationRequest } from './requests';

export const billFlow = defineFlow<BillDraft>({
  steps: [
    { name: 'PaymentDetail' },
    { name: 'PaymentOptions' },
    { name: 'PaymentConfirmPP' },
    { name: 'BankSlipConfirmation' },
    { name: 'AgreementConfirmation' },
  ],
});

export type BillControls = Pick<ReturnType<typeof billFlow.controls>, 'change' | 'goTo'>;

/** Lets the bank check the payment, and opens the summary. A card's security code is only used for this request. */
export async function validate(draft: BillDraft, { change, goTo }: BillControls, parcelInfo?: BillPlan) {
  const chosen = draft.paymentOptionSelected;
  // The code may already have been used, or have expired.
  const source = chosen.cvv && readSecret(chosen.cvv) ? chosen : await askCardCode(chosen);
  if (!source) return;
  const request = draft.isConvenio ? requestValidateAgreementPaymentData : requestValidateTitlePaymentData;

  function count() {
    const changes = afterFailedValidation(draft);
    if (changes.resets) goTo('PaymentDetail', changes);
    else change(changes);
  }

  const validated = await run(
    async () => contentOf(await request({ ...validationRequest(draft, parcelInfo), cvv: takeCardCode(source) })),
    { leave: draft.isConvenio ? undefined : count },
  );
  if (!validated) return;
  goTo(draft.isConvenio ? 'AgreementConfirmation' : 'BankSlipConfirmation', {
    paymentConfirmParams: validated.parametros,
    // The bank may have changed the date, for example because of a holiday.
    paymentDate: getValueByKey(validated.parametros, CONVENIO_PARAMS.DATA_PAGAMENTO) || draft.paymentDate,
    parcelInfo,
  });
}

/** Returns to the journey that opened the payment, or to the home. */
export function closeBill({ opener: { paymentModuleCallback, isCameraOpen }, paid }: BillDraft) {
  // The callback may come from a message or link, so it can be anything.
  if (typeof paymentModuleCallback === 'function') paymentModuleCallback({ paid, isCameraOpen });
  else goHome();
}
