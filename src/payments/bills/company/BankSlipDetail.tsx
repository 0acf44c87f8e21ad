/*
 * Fills the common company form for a bank slip, whose price depends on the payment date. Choosing
 * another day requests the bill again, and the new answer replaces the bill in state, which
 * changes the price and the facts shown. Validation uses the bill and choices of that moment.
 */
import { useState } from 'react';
import { Details, fact } from '@/journeys/pages/Details';
import { run } from '@/journeys/task/run';
import { DAY_CHOICE } from '../shared/days';
import { priceFacts } from '../shared/facts';
import { CompanyBillForm, type DetailProps } from './CompanyBillForm';
import { wireChoices } from './choices';
import { bankSlipParams, priceOf } from './handOver';
import { type CompanyTitle, requestPreTitlePaymentSiloc, type TitleQuery, validateCompanyTitle } from './operations';
import { calculateBankSlipOriginalDocumentValue } from './price';

/** `first` is the bank's answer to `query`, with the price for the suggested date. */
export function BankSlipDetail({ first, query, ...props }: DetailProps & { first: CompanyTitle; query: TitleQuery }) {
  // The first answer and its date belong together and serve as the state to return to.
  const suggested = { bill: first, day: first.dataSugerida };
  // Bill and day share one state, so a day is never shown with the price of another.
  const [{ bill, ...when }, setPriced] = useState<typeof suggested & { indexButton?: number }>(suggested);

  async function changeDay(day: string) {
    // Only the service code and the date differ from the first query.
    const priced = await run(() => requestPreTitlePaymentSiloc({ ...query, codServico: '002', data: day }), {
      // Leaving the request restores the first bill and its day. `indexButton` tells `PaymentDay`
      // which choice the attempt was: the suggested day counts as `TODAY`, another one as `OTHER`.
      leave: () => setPriced({ ...suggested, indexButton: day === suggested.day ? DAY_CHOICE.TODAY : DAY_CHOICE.OTHER }),
    });
    // Keeps the first suggested date, which the form passes on as `currentDay`. If the 10th was
    // suggested and the 12th is chosen, the bill has the price for the 12th, but `currentDay`
    // remains the 10th. `indexButton` is dropped here.
    if (priced) setPriced({ bill: { ...priced, dataSugerida: suggested.day }, day });
  }

  return (
    <CompanyBillForm
      {...props}
      bill={bill}
      payee={bill.nomeBeneficiario}
      price={calculateBankSlipOriginalDocumentValue(bill)}
      when={{ ...when, onChange: changeDay }}
      additional={[...fact('CPF/CNPJ do beneficiário', bill.documentoBeneficiario), ...fact('Banco', bill.nomeBanco)]}
      confirmation="BankSlipConfirmationPJ"
      validate={async (choices, { typeCodeTitle }) => {
        const validated = await validateCompanyTitle({
          ...wireChoices(choices),
          codigoBarra: bill.codigoBarra,
          formaPagamento: typeCodeTitle,
        });
        return { validated, paymentParams: bankSlipParams(bill, validated, choices) };
      }}
    >
      <Details details={priceFacts(priceOf(bill))} />
    </CompanyBillForm>
  );
}
