import { type Cents, isNo, isYes, Money } from '@/core/text';
import { accountSources, BALANCE_TYPES, bankDay, firstSource, type PaymentSource } from '@/journeys/source';
import { calculateBankSlipOriginalDocumentValue } from '../company/price';
import { type BillPlan, cardSources } from '../shared/cards';
import type { GivenCode } from '../shared/code';
import { type ExtraField, readExtraField } from '../shared/extra-fields';
import { contentOf, type PaidBill, type PaymentData, type PrePayment } from './operations';
import { CONVENIO_PARAMS, getValueByKey, isDefinition, type Parameter, TITULO_PARAMS } from './parameters';

const ADDITIONAL_PARAMS = ['chaveComprovante', 'arrecadacaoSemGuia', 'indicadorCaptura'] as const;

/** Parameters of "PaymentDetail": the bank's answer, or a code that the screen has to look up. */
export interface DetailParameters extends GivenCode, Partial<Record<(typeof ADDITIONAL_PARAMS)[number], string>> {
  paymentData?: PaymentData;
  isConvenio?: boolean;
  /** Prevents the screen from loading anything. */
  noRender?: boolean;
  isCameraOpen?: boolean;
  /** Called when the payment is closed, instead of returning to the home. `paid` is undefined if the customer cancelled. */
  paymentModuleCallback?(outcome: { paid?: PaidBill; isCameraOpen?: boolean }): void;
}

/** Everything that the customer can change. */
interface Choices {
  paymentParams: Parameter[];
  paymentOptionSelected: PaymentSource;
  paymentDate: string;
  /** In cents. */
  amount: Cents;
  extraFields: ExtraField[];
  /** What the customer can still pay on the chosen day, in reais. */
  paymentLimit?: string;
}

export interface BillDraft extends Choices {
  opener: DetailParameters;
  isConvenio: boolean;
  options: PaymentSource[];
  bankSlipNotes?: string;
  /** The values when the screen opened. */
  initial: Choices;
  /** Number of failed validations. */
  criticalError: number;
  /** Number of times the screen has been reset. */
  resets: number;
  /** Set by the validation. */
  paymentConfirmParams: Parameter[];
  parcelInfo?: BillPlan;
  paid?: PaidBill;
}

export function buildPaymentOptions({
  gruposSaldos,
  cartoesCredito,
  parcelamento,
  indicadorProgramaPontos,
}: PrePayment): PaymentSource[] {
  const cards = cardSources(cartoesCredito);
  return [
    ...accountSources({ gruposSaldos }),
    ...cards,
    ...(isYes(parcelamento?.cartao) ? cards : []).map((card) => ({
      ...card,
      terms: 'Parcelado',
      inInstalments: true,
    })),
    ...(isYes(parcelamento?.credito)
      ? [{ kind: BALANCE_TYPES.CDC, name: 'Crédito pessoal', terms: 'Parcelas debitadas da conta' }]
      : []),
    ...(!isNo(indicadorProgramaPontos) ? [{ kind: BALANCE_TYPES.PROGRAMA_PONTOS, name: 'Pontos Pontara' }] : []),
  ];
}

/** The issuer may leave amount and date to the customer. Every bill has fields for these. */
const HAVE_OWN_FIELDS: string[] = [CONVENIO_PARAMS.VALOR, CONVENIO_PARAMS.DATA_PAGAMENTO];

const extraFieldsOf = (parameters: Parameter[]): ExtraField[] =>
  parameters.flatMap(({ chave, valor = '' }) =>
    isDefinition(valor) && !HAVE_OWN_FIELDS.includes(chave) ? readExtraField(chave, valor) : [],
  );

/** The discount of a slip, which may also have the name that companies' slips use. */
const discountIn = (parameters: Parameter[]) =>
  getValueByKey(parameters, TITULO_PARAMS.VR_DESCONTO_ABATIMENTO) ?? getValueByKey(parameters, 'valorDescontoAbatimento');

/** What the bill costs on the chosen day. A slip may come without this total, but with everything that it consists of. */
function amountOf(parameters: Parameter[]): Cents {
  const told = (key: string) => getValueByKey(parameters, key) || '0';
  if (getValueByKey(parameters, CONVENIO_PARAMS.VALOR)) return Money.cents(told(CONVENIO_PARAMS.VALOR));
  const price = calculateBankSlipOriginalDocumentValue({
    valorDocumento: told('valorDocumento'),
    valorJurosMulta: told('valorJurosMulta'),
    valorOutrosAcrescimos: told('valorOutrosAcrescimos'),
    valorDescontoAbatimento: discountIn(parameters) || '0',
    valorOutrosDescontos: told('valorOutrosDescontos'),
  });
  return Money.max(0, price);
}

export function draftOf(opener: DetailParameters, paymentData: PaymentData, isConvenio: boolean): BillDraft {
  const content = contentOf(paymentData);
  const { parametros, limitePagamento, avisoHorario } = content;
  const options = buildPaymentOptions(content);
  const additional = ADDITIONAL_PARAMS.flatMap((chave) => (opener[chave] ? { chave, valor: opener[chave] } : []));
  const initial = {
    paymentParams: [...parametros, ...additional],
    paymentOptionSelected: firstSource(options),
    // In the evening the bank suggests the next day.
    paymentDate: getValueByKey(parametros, CONVENIO_PARAMS.DATA_PAGAMENTO) || bankDay(),
    amount: amountOf(parametros),
    extraFields: extraFieldsOf(parametros),
    paymentLimit: limitePagamento,
  };
  const terms = { options, bankSlipNotes: avisoHorario };
  return { ...initial, ...terms, initial, opener, isConvenio, criticalError: 1, resets: 0, paymentConfirmParams: [] };
}

/** Why this source can't pay the bill, as far as the bank has told us. All other rules are up to the bank, which checks the payment. */
export const hindranceOf = ({ limitLeft }: PaymentSource, { amount }: BillDraft) =>
  limitLeft !== undefined && limitLeft < amount ? 'O limite não cobre esta conta' : undefined;

export const isAmountOpen = ({ paymentParams, initial }: BillDraft) =>
  initial.amount === 0 || isYes(getValueByKey(paymentParams, 'indicadorValorAlteravel'));

/** What depends on the day, apart from the discount that companies' slips have. */
const PRICE: string[] = [
  TITULO_PARAMS.VALOR,
  TITULO_PARAMS.VR_DESCONTO_ABATIMENTO,
  'valorJurosMulta',
  'valorOutrosAcrescimos',
  'valorOutrosDescontos',
];

/** Updates a bill with the limit for another date, and a slip also with its price. What the customer has typed is kept. */
export function repriced(
  draft: BillDraft,
  { parametros: priced = [], limitePagamento }: Partial<PrePayment>,
): Partial<BillDraft> {
  if (draft.isConvenio) return { paymentLimit: limitePagamento };
  const changed = [
    ...priced.filter(({ chave }) => PRICE.includes(chave)),
    { chave: 'valorDescontoAbatimento', valor: discountIn(priced) },
  ];
  const paymentParams = [...draft.paymentParams.filter(({ chave }) => !changed.some((each) => each.chave === chave)), ...changed];
  const isTyped = isAmountOpen(draft) && draft.amount !== amountOf(draft.paymentParams);
  return { paymentParams, paymentLimit: limitePagamento, ...(!isTyped && { amount: amountOf(paymentParams) }) };
}

const LAST_TRY = 3;

/** After three failures there is probably an earlier mistake, so the form is reset. */
export const afterFailedValidation = ({ criticalError, initial, resets }: BillDraft): Partial<BillDraft> =>
  criticalError === LAST_TRY ? { ...initial, criticalError: 1, resets: resets + 1 } : { criticalError: criticalError + 1 };
