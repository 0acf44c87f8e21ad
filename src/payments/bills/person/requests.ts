import { optional } from '@/core/query';
import { Money } from '@/core/text';
import type { BillPlan } from '../shared/cards';
import { valuesOf } from '../shared/extra-fields';
import type { BillDraft } from './draft';
import { contentOf, type PaymentRecord, type PrePayment, requestPreAgreementPayment, requestPreTitlePayment } from './operations';
import { CONVENIO_PARAMS, getValueByKey, isDefinition, recordOf, withoutCurrency } from './parameters';

const { DATA_PAGAMENTO, VALOR, VARIACAO_POUPANCA_1, INDICADOR_CONFIRMACAO } = CONVENIO_PARAMS;

/**
 * Asks what a slip costs on another date, and how much can be paid then. Other bills cost the same on every date, so they can be paid
 * without that answer.
 */
export async function askForDay({ paymentParams, isConvenio }: BillDraft, dataPagamento: string): Promise<Partial<PrePayment>> {
  const record = recordOf(paymentParams);
  const onDay = { dataPagamento, codigoTipoServicoPagamento: '2' as const };
  if (isConvenio) {
    const { barra1, barra2, barra3, barra4 } = record;
    const priced = await optional(requestPreAgreementPayment({ barra1, barra2, barra3, barra4, ...onDay }).then(contentOf));
    return priced ?? {};
  }
  const { linhaDigitavel1, linhaDigitavel2, linhaDigitavel3, linhaDigitavel4, linhaDigitavel5, barraCodificada } = record;
  const code = { linhaDigitavel1, linhaDigitavel2, linhaDigitavel3, linhaDigitavel4, linhaDigitavel5, barraCodificada };
  return contentOf(await requestPreTitlePayment({ ...code, ...onDay }));
}

/** Where the money comes from. */
const wireSource = ({ paymentOptionSelected: { kind, variation, card } }: BillDraft, plan?: BillPlan): PaymentRecord => ({
  formaPagamento: kind,
  [VARIACAO_POUPANCA_1]: variation,
  identificadorCartao: card?.id,
  numeroParcelas: plan?.count,
});

/** The bill's parameters, overridden by the customer's choices. Empty fields are sent as null. */
export function validationRequest(draft: BillDraft, plan?: BillPlan): PaymentRecord {
  const record: PaymentRecord = {
    ...valuesOf(draft.extraFields),
    [VALOR]: Money.format(draft.amount),
    [DATA_PAGAMENTO]: draft.paymentDate,
    ...wireSource(draft, plan),
  };
  for (const { chave, valor = '' } of draft.paymentParams) {
    const given = record[chave];
    if (given !== undefined) record[chave] = typeof given === 'string' ? withoutCurrency(given) : given;
    else record[chave] = isDefinition(valor) ? null : withoutCurrency(valor);
  }
  return { ...record, [INDICADOR_CONFIRMACAO]: 0 };
}

/** The validated amount is the one that is displayed and paid. */
export const validatedAmount = ({ paymentConfirmParams, amount }: BillDraft) => {
  const validated = getValueByKey(paymentConfirmParams, VALOR);
  return validated ? Money.cents(validated) : amount;
};

export function paymentRequest(draft: BillDraft, senhaConta: string): PaymentRecord {
  const { variation } = draft.paymentOptionSelected;
  const set = draft.paymentConfirmParams.flatMap(({ chave, valor }) => (valor ? [[chave, withoutCurrency(valor)]] : []));
  return {
    // The validation of a slip may not repeat this, and a card's payment must never be debited from the account.
    ...(!draft.isConvenio && wireSource(draft, draft.parcelInfo)),
    ...Object.fromEntries(set),
    senhaConta,
    [DATA_PAGAMENTO]: draft.paymentDate,
    [VALOR]: Money.format(validatedAmount(draft)),
    // Customers who only have savings don't choose a variation. Theirs comes from the bank.
    ...(variation && { [VARIACAO_POUPANCA_1]: variation }),
    [INDICADOR_CONFIRMACAO]: 1,
  };
}
