import { optional } from '@/core/query';
import { DENTAL, DENTAL_TAGS } from '../constants';
import { listParamsByGroup } from '../operations';
import { isMonthly } from '../payment/payment';
import type { DentalPlan } from '../records';

const { PLAN_CODE, EXTERNAL_PARAMS } = DENTAL;

export const splitPlansByPeriod = (plans: DentalPlan[]) => ({
  monthly: plans.filter(isMonthly),
  yearly: plans.filter((plan) => !isMonthly(plan)),
});

/**
 * Adds descriptions to the plans, loading both at the same time. If the descriptions can't be loaded, the plans are still
 * available.
 */
export async function attachPlanCardTexts(coming: Promise<DentalPlan[]>): Promise<DentalPlan[]> {
  const asked = listParamsByGroup({ group: EXTERNAL_PARAMS.KOVS_CADENZO_DENTAL_GROUP });
  const [plans, parameters] = await Promise.all([coming, optional(asked)]);
  if (!parameters) return plans;
  const texts = parameters.filter(({ codigoParametro }) => codigoParametro > 0 && codigoParametro < 8);
  const textOf = ({ codigoItemComercializacaoLista: code }: DentalPlan) =>
    texts.find(({ valorParametro }) => valorParametro === String(code))?.textoDescricaoParametro ?? '';
  return plans.map((plan) => ({ ...plan, cardText: textOf(plan) }));
}

/** A plan for children is always bought for somebody else, because the bank's customers are adults. */
export const isForChildren = ({ textoItemComercializacaoLista }: DentalPlan) => /j[uú]nior/i.test(textoItemComercializacaoLista);

export const PLAN_TAGS: Record<number, string | undefined> = {
  [PLAN_CODE.Essencial]: DENTAL_TAGS.KovSeg_Dental_BTM_CuidadoEssencial_V2,
  [PLAN_CODE.Absoluto]: DENTAL_TAGS.KovSeg_Dental_BTM_CuidadoAbsoluto_V2,
  [PLAN_CODE.Social]: DENTAL_TAGS.KovSeg_Dental_BTM_CuidadoSocial_V2,
  [PLAN_CODE.Junior]: DENTAL_TAGS.KovSeg_Dental_BTM_Junior_V2,
  [PLAN_CODE.Estetica]: DENTAL_TAGS.KovSeg_Dental_BTM_Estetica_V2,
  [PLAN_CODE.Equilibrio]: DENTAL_TAGS.KovSeg_Dental_BTM_Equilibrio_V2,
  [PLAN_CODE.Orto]: DENTAL_TAGS.KovSeg_Dental_BTM_Orto_V2,
};
