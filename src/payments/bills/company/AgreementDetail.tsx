/*
 * Fills the common company form for an agreement bill, adding its due date and the extra fields
 * that the bill asks for. On submitting, the typed values are merged into those fields, validated
 * by the bank and turned into the parameters for the confirmation.
 */
import { useState } from 'react';
import { Money } from '@/core/text';
import { Details, fact } from '@/journeys/pages/Details';
import { ExtraFields } from '../shared/ExtraFields';
import { typeByLabel, valuesOf, withValues } from '../shared/extra-fields';
import { CompanyBillForm, type DetailProps } from './CompanyBillForm';
import { wireChoices } from './choices';
import { agreementParams } from './handOver';
import { type CompanyAgreement, validateCompanyAgreement } from './operations';
import { extraFieldsOf } from './rules';

export function AgreementDetail({ bill, ...props }: DetailProps & { bill: CompanyAgreement }) {
  // Another day only changes this state. The price stays that of the loaded bill.
  const [day, setDay] = useState(bill.dataSugerida);
  const fields = extraFieldsOf(bill);
  return (
    <CompanyBillForm
      {...props}
      bill={bill}
      payee={bill.nomeConvenio}
      price={Money.cents(bill.valor)}
      when={{ day, onChange: setDay }}
      confirmation="AgreementConfirmationPJ"
      validate={async (choices, { typeCodeAgreement }, values) => {
        // `typeByLabel` is also given to `ExtraFields` below. Both must use the same function, so
        // that values are read the way the fields were displayed.
        const filled = withValues(fields, values, typeByLabel);
        // The extra fields are spread first, so they can't replace the amount, date, card, bar
        // code or form of payment.
        const payment = {
          ...valuesOf(filled),
          ...wireChoices(choices),
          codigoBarra: bill.codigoBarra,
          formaPagamento: typeCodeAgreement,
        };
        const validated = await validateCompanyAgreement(payment);
        // The summary is built from the same filled fields that were validated.
        return { validated, paymentParams: agreementParams(bill, validated, choices, filled) };
      }}
    >
      <Details details={fact('Vencimento', bill.dataVencimento)} />
      <ExtraFields fields={fields} typeOf={typeByLabel} required />
    </CompanyBillForm>
  );
}
