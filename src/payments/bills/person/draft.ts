import { Money } from '@/core/text';
import { accountSources, BALANCE_TYPES, bankDay, firstSource, type PaymentSource } from '@/journeys/source';
import { type BillPlan, cardSource } from '../shared/cards';
import type { GivenCode } from '../shared/code';
import { type ExtraField, readExtraField } from '../shared/extra-fields';
import { contentOf, type PaidBill, type PaymentData, type PrePayment } from './operations';
import { CONVENIO_PARAMS, getValueByKey, type Parameter, TITULO_PARAMS } from './parameters';

const ADDITIONAL_PARAMS = ['chaveComprovante', 'arrecadacaoSemGuia', 'indicadorCaptura'] as const;

/** What "PaymentDetail" is opened with: the bank's answer, or a code for which it asks by itself. */
export interface DetailParameters extends GivenCode, Partial<Record<(typeof ADDITIONAL_PARAMS)[number], string>> {
  paymentData?: PaymentData;
  isConvenio?: boolean;
  /** Nothing is set up. */
  noRender?: boolean;
  isCameraOpen?: boolean;
  /** Takes the customer on when the payment is closed, in place of the way home. `paid` is absent when it was given up. */
  paymentModuleCallback?(outcome: { paid?: PaidBill; isCameraOpen?: boolean }): void;
}

/** What the customer can change. */
interface Choices {
  paymentParams: Parameter[];
  paymentOptionSelected: PaymentSource;
  paymentDate: string;
  /** In cents. */
  amount: number;
  extraFields: ExtraField[];
}

export interface BillDraft extends Choices {
  opener: DetailParameters;
  isConvenio: boolean;
  options: PaymentSource[];
  paymentLimit?: string;
  bankSlipNotes?: string;
  /** As the screen opened. */
  initial: Choices;
  /** Which try at validating a slip this is. */
  criticalError: number;
  /** How often the screen has begun anew. */
  resets: number;
  /** From the validation on. */
  paymentConfirmParams: Parameter[];
  parcelInfo?: BillPlan;
  paid?: PaidBill;
}

export function buildPaymentOptions({
  gruposSaldos,
  cartoesCredito = [],
  parcelamento,
  indicadorProgramaPontos,
}: PrePayment): PaymentSource[] {
  const cards = cartoesCredito.map(cardSource);
  return [
    ...accountSources(gruposSaldos),
    ...cards,
    ...(parcelamento?.cartao === 'S' ? cards : []).map((card) => ({
      ...card,
      terms: 'Parcelado',
      inInstalments: true,
    })),
    ...(parcelamento?.credito === 'S'
      ? [{ kind: BALANCE_TYPES.CDC, name: 'Crédito pessoal', terms: 'Parcelas debitadas da conta' }]
      : []),
    ...(indicadorProgramaPontos === 'S' ? [{ kind: BALANCE_TYPES.PROGRAMA_PONTOS, name: 'Pontos Pontara' }] : []),
  ];
}

const amountOf = (parameters: Parameter[]) => Money.cents(getValueByKey(parameters, CONVENIO_PARAMS.VALOR) ?? 0);

export function draftOf(opener: DetailParameters, paymentData: PaymentData, isConvenio: boolean): BillDraft {
  const content = contentOf(paymentData);
  const { parametros, limitePagamento, avisoHorario } = content;
  const options = buildPaymentOptions(content);
  const additional = ADDITIONAL_PARAMS.flatMap((chave) => (opener[chave] ? { chave, valor: opener[chave] } : []));
  const initial = {
    paymentParams: [...parametros, ...additional],
    paymentOptionSelected: firstSource(options),
    // After its hours the bank suggests a later day.
    paymentDate: getValueByKey(parametros, CONVENIO_PARAMS.DATA_PAGAMENTO) || bankDay(),
    amount: amountOf(parametros),
    extraFields: parametros.flatMap(({ chave, valor }) => (valor?.startsWith('{') ? readExtraField(chave, valor) : [])),
  };
  const terms = { options, paymentLimit: limitePagamento, bankSlipNotes: avisoHorario };
  return { ...initial, ...terms, initial, opener, isConvenio, criticalError: 1, resets: 0, paymentConfirmParams: [] };
}

export const isAmountOpen = ({ paymentParams }: BillDraft) => getValueByKey(paymentParams, 'indicadorValorAlteravel') === 'S';

/** A slip as the bank has priced it for another day. What the customer has typed stays. */
export function repriced(draft: BillDraft, priced: Parameter[]): Partial<BillDraft> {
  const { VALOR, VR_DESCONTO_ABATIMENTO } = TITULO_PARAMS;
  const changed = [
    ...priced.filter(({ chave }) => [VALOR, VR_DESCONTO_ABATIMENTO, 'valorJurosMulta'].includes(chave)),
    { chave: 'valorDescontoAbatimento', valor: getValueByKey(priced, VR_DESCONTO_ABATIMENTO) },
  ];
  const paymentParams = [...draft.paymentParams.filter(({ chave }) => !changed.some((each) => each.chave === chave)), ...changed];
  return { paymentParams, ...(!isAmountOpen(draft) && { amount: amountOf(paymentParams) }) };
}

const LAST_TRY = 3;

/** Who has failed three times has probably got something wrong earlier, and begins anew. */
export const afterFailedValidation = ({ criticalError, initial, resets }: BillDraft): Partial<BillDraft> =>
  criticalError === LAST_TRY ? { ...initial, criticalError: 1, resets: resets + 1 } : { criticalError: criticalError + 1 };
