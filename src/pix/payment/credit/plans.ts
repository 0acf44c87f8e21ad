import { missingNeed } from '@/core/bundles';
import { withSlashes } from '@/core/date';
import { KovError } from '@/core/errors';
import { fetchAnswer } from '@/core/query';
import { type Cents, isYes, Money, writeDecimal, writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import { pixProfile } from '../../shared/profile';
import { AccountOrigin, OPERATION_TYPE, PersonType, SCREEN_NAMES } from '../../shared/tables';
import { amountProblem, decide, getPaymentType, type Instalments, isScheduled, type PixDraft, type Source } from '../draft';
import { consultInstallment, type PlanEntry } from './operations';

export interface Plan extends Instalments {
  /** One of the options that are shown first. */
  isCommon: boolean;
}

/** The bank pays the recipient, and the customer repays the bank in instalments. */
export const instalmentSource: Source = { kind: AccountOrigin.CDC, name: 'Parcela Pix' };

/** Only for adults, and for single payments today that don't involve cash. */
export const canPayInInstalments = (draft: PixDraft): boolean =>
  pixProfile().paysInInstalments &&
  !KovUser.isPJ() &&
  !missingNeed({ target: SCREEN_NAMES.CDC_PIX_PARCELS }) &&
  !draft.repeats &&
  draft.operation === OPERATION_TYPE.PAYMENT &&
  !isScheduled(draft);

export const planOf = (entry: PlanEntry, financed: Cents, creditLine?: number): Plan => ({
  financed,
  count: entry.quantidadeParcela,
  amount: Money.cents(entry.valorParcelaCalculado),
  monthlyRate: writeDecimal(entry.percentualJuroMensal),
  firstDay: withSlashes(entry.dataPrimeiroParcela),
  creditLine: entry.codigoLinhaCredito ?? creditLine,
  isCommon: isYes(entry.indicadorExibirParcela),
});

/** The input of `findPlans` for this payment. */
export const plansWanted = (draft: PixDraft) => ({
  valorSolicitado: Money.reais(draft.amount),
  codigoTipoChavePagamentoInstantaneo: getPaymentType(draft),
  numeroCpfCadastroNacPessoasJuridicasEnvio: draft.payee.person === PersonType.LEGAL_ENTITY ? draft.payee.document : undefined,
  hasTaxas: true as const,
});

/** All instalment plans for a payment. */
export async function findPlans(wanted: ReturnType<typeof plansWanted>): Promise<Plan[]> {
  const { listaPrazo, codigoLinhaCredito } = await consultInstallment(wanted);
  const plans = (listaPrazo ?? []).map((entry) => planOf(entry, Money.cents(wanted.valorSolicitado), codigoLinhaCredito));
  return plans.filter(({ count, amount }) => count > 0 && amount > 0);
}

/** The plans that are shown first: the common ones, or all if the bank doesn't mark any. */
export function usualPlans(plans: Plan[]): Plan[] {
  const common = plans.filter(({ isCommon }) => isCommon);
  return common.length > 0 ? common : plans;
}

/** Adds the suggested instalment plan to the payment. If the bank suggests none, the customer chooses one later. */
export async function withFirstPlan(draft: PixDraft): Promise<PixDraft> {
  const problem = amountProblem(draft.amount);
  if (problem) throw new KovError(problem);
  const plans = await fetchAnswer(findPlans, plansWanted(draft));
  if (plans.length === 0) throw new KovError('Este Pix não pode ser parcelado. Escolha outra forma de pagar.');
  return decide(draft, { instalments: plans.find(({ isCommon }) => isCommon) });
}

/** "12x de R$ 11,20" */
export const describePlan = ({ count, amount }: Instalments) => `${count}x de ${writeMoney(amount)}`;
