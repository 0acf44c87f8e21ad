import { KovError } from '@/core/errors';
import { tidyJson } from '@/core/request';
import { Money } from '@/core/text';
import { DEFAULT_ERROR_MESSAGE } from '../shared/answers';
import { getScreenTexts } from '../shared/operations';
import { findPlan, registrationOf } from '../shared/plan';
import { getClientOffers } from './operations';

function parse<T>(text: string): T {
  try {
    return tidyJson(text) ?? ({} as T);
  } catch {
    throw new KovError(DEFAULT_ERROR_MESSAGE);
  }
}

/** Offers are in whole reais. */
export const offeredCents = (valor: string | number = 0) => Money.wholeReais(Money.cents(valor));

/** Returns null if there is no offer for this customer. Without `registration`, the customer chooses the plan. */
export async function getOffers() {
  const { textoOferta, textoParametroOferta = '{}' } = (await getClientOffers()) ?? {};
  if (!textoOferta) return null;
  const { valor, contrato } = parse<{ valor?: string | number; contrato: string }>(textoOferta);
  const { grupo, parametros = [] } = parse<{ grupo: string; parametros?: { parametro: string }[] }>(textoParametroOferta);
  const [plan, texts] = await Promise.all([
    findPlan(String(contrato)),
    Promise.all(parametros.map(({ parametro }) => getScreenTexts({ grupo, parametro }).catch(() => []))),
  ]);
  return { registration: plan && (await registrationOf(plan)), amount: offeredCents(valor), texts: texts.flat() };
}
