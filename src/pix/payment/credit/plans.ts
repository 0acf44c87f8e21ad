import { KovError } from '@/core/errors';
import { queryClient } from '@/core/query';
import { Money, StringUtil } from '@/core/text';
import { KovUser } from '@/core/user';
import { writeReais } from '@/journeys/amounts/amounts';
import { getCurrentDate } from '../../shared/customer';
import { pixProfile } from '../../shared/profile';
import { AccountOrigin, OPERATION_TYPE, PersonType } from '../../shared/tables';
import { decide, getPaymentType, type Instalments, isScheduled, type PixDraft, type Source } from '../draft';
import { consultInstallment, type PlanEntry } from './operations';

export interface Plan extends Instalments {
  /** One of the few that are shown first. */
  isCommon: boolean;
}

/** The bank pays, and the customer pays the bank back. */
export const instalmentSource: Source = { kind: AccountOrigin.CDC, name: 'Parcela Pix' };

/** A person pays back what leaves today, once, and isn't handed out in cash. */
export const canPayInInstalments = (draft: PixDraft): boolean =>
  pixProfile().paysInInstalments &&
  !KovUser.isPJ() &&
  !draft.repeats &&
  draft.operation === OPERATION_TYPE.PAYMENT &&
  !isScheduled(draft, getCurrentDate());

export const planOf = (entry: PlanEntry, creditLine?: number): Plan => ({
  count: entry.quantidadeParcela,
  amount: Money.cents(entry.valorParcelaCalculado),
  monthlyRate: StringUtil.formatStringToPtBrLocaleValue(entry.percentualJuroMensal),
  firstDay: entry.dataPrimeiroParcela.replaceAll('.', '/'),
  creditLine,
  isCommon: entry.indicadorExibirParcela === 'S',
});

/** For `useQuery`: all plans for this payment. */
export function plansOf(draft: PixDraft) {
  const { amount, payee } = draft;
  const query = {
    valorSolicitado: Money.reais(amount),
    codigoTipoChavePagamentoInstantaneo: getPaymentType(draft),
    numeroCpfCadastroNacPessoasJuridicasEnvio: payee.person === PersonType.LEGAL_ENTITY ? payee.document : undefined,
    hasTaxas: true as const,
  };
  return {
    queryKey: ['pix plans', query],
    async queryFn(): Promise<Plan[]> {
      const { listaPrazo, codigoLinhaCredito } = await consultInstallment(query);
      return (listaPrazo ?? []).map((entry) => planOf(entry, codigoLinhaCredito));
    },
  };
}

/** With the plan that is proposed first. */
export async function withFirstPlan(draft: PixDraft): Promise<PixDraft> {
  if (!(draft.amount > 0)) throw new KovError('O valor do pagamento deve ser maior que R$ 0,00');
  const plans = await queryClient.fetchQuery(plansOf(draft));
  const first = plans.find(({ isCommon }) => isCommon);
  if (!first) throw new KovError('Este Pix não pode ser parcelado. Escolha outra forma de pagar.');
  return decide(draft, { instalments: first });
}

/** "12x de R$ 11,20" */
export const describePlan = ({ count, amount }: Instalments) => `${count}x de ${writeReais(amount)}`;
