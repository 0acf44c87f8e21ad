import { passGate } from '@/core/authorisation';
import { KovNavigation } from '@/core/navigation';
import { inReais } from '@/core/text';
import { choose } from '@/journeys/asking/choose';
import { run } from '@/journeys/task/run';
import { sendAdjustEvent } from '../../kit/tags';
import type { Quote } from '../../quote/quote';
import { DENTAL_TAGS, DentalConst } from '../constants';
import type { DentalDraft } from '../draft';
import { getClientDetais } from '../operations';
import { isMonthly, isPayable } from '../payment/payment';
import type { DentalClient, DentalPlan } from '../records';
import { isForChildren, type splitPlansByPeriod } from './plans';

/** The payment periods for a plan: monthly, or one or two years in advance. */
export const waysToPay = (plan: DentalPlan, { yearly }: ReturnType<typeof splitPlansByPeriod>) => [
  plan,
  ...yearly.filter(({ codigoProdutoOdontologico }) => codigoProdutoOdontologico === plan.codigoProdutoOdontologico),
];

/** The smallest amount that the customer can pay for one person, for example "R$ 29,90" "por mês". */
export function priceOf(ways: DentalPlan[]) {
  const [least] = ways.filter(isPayable).sort((one, other) => one.valorPremioDesconto - other.valorPremioDesconto);
  if (!least) return { value: 'só por débito em conta' };
  const unit = isMonthly(least) ? 'por mês' : `no plano ${least.textoModalidadePagamento.toLowerCase()}`;
  return { value: inReais(least.valorPremioDesconto), unit };
}
export const writePrice = (ways: DentalPlan[]) => Object.values(priceOf(ways)).join(' ');

const GENDERS = [
  { label: 'Feminino', value: 'F' },
  { label: 'Masculino', value: DentalConst.MALE_GENDER_INDICATOR },
];

/** The gender in the customer's registration. If it is missing there, or has a code that we don't know, the customer says it. */
async function genderOf({ codigoSexo }: DentalClient): Promise<string | undefined> {
  if (GENDERS.some(({ value }) => value === codigoSexo)) return codigoSexo;
  return choose({
    title: 'Qual é o seu sexo no registro civil?',
    text: 'O plano pede esta informação, e não a encontramos no seu cadastro.',
    options: GENDERS,
  });
}

/**
 * Continues with the customer's registration. First checks if the phone is authorised to sign, because otherwise all steps would
 * be in vain.
 */
export async function goOnWith(quote: Quote<DentalDraft>, plans: DentalPlan[], isGift: boolean): Promise<void> {
  sendAdjustEvent(DENTAL_TAGS.KovSeg_Dental_BTM_Avancar_V2);
  if (!(await passGate(KovNavigation.navigation?.navigate))) return;
  const client = await run(() => getClientDetais());
  const codigoSexo = client && (await genderOf(client));
  if (client && codigoSexo)
    await quote.next({ plans, isGift: isGift || plans.some(isForChildren), client: { ...client, codigoSexo } });
}
