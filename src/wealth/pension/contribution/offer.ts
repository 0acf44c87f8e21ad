import { readJson } from '@/core/request';
import { Money } from '@/core/text';
import { getScreenTexts } from '../shared/operations';
import { findPlan, registrationOf } from '../shared/plan';
import { getClientOffers } from './operations';

/** Offers are in whole reais. */
export const offeredCents = (valor: string | number = 0) => Money.wholeReais(Money.cents(valor));

/** Returns null if there is no offer for this customer. Without `registration`, the customer chooses the plan. */
export async function getOffers() {
  const { textoOferta, textoParametroOferta = '{}' } = await getClientOffers();
  if (!textoOferta) return null;
  const { valor, contrato } = readJson<{ valor?: string | number; contrato: string }>(textoOferta);
  const { grupo, parametros = [] } = readJson<{ grupo: string; parametros?: { parametro: string }[] }>(textoParametroOferta);
  const [plan, texts] = await Promise.all([
    findPlan(contrato),
    Promise.all(parametros.map(({ parametro }) => getScreenTexts({ grupo, parametro }).catch(() => []))),
  ]);
  return { registration: plan && (await registrationOf(plan)), amount: offeredCents(valor), texts: texts.flat() };
}
