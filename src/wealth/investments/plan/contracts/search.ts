import { Money } from '@/core/text';
import type { Wish } from '../operations';
import { consultContractAsync, getDetailContract, listClientGoals, STILL_OPEN } from './operations';

/** Continues numbering after the highest number that the customer has ever used. */
export function nextPortfolioName(names: (string | undefined)[]): string {
  const numbers = names.map((name) => Number(/carteira sugerida (\d+)/i.exec(name ?? '')?.[1] ?? 0));
  return `CARTEIRA SUGERIDA ${Math.max(0, ...numbers) + 1}`;
}

export const findPortfolioName = async () =>
  nextPortfolioName((await listClientGoals()).map((each) => each.nomePersonalizadoContrato));

export const findTotal = async (codigoContratoAssessoriaInvestimento: number) =>
  Money.cents(await consultContractAsync({ codigoContratoAssessoriaInvestimento }));

/**
 * An equal contract without any money. There is one if the answer to its creation got lost, or if the bank has refused to invest in it.
 * Without a name, any name counts.
 */
export async function findEmpty(wish: Wish, name?: string): Promise<number | undefined> {
  const alike = (await listClientGoals()).filter(
    (each) =>
      each.dataEncerramentoContrato === STILL_OPEN &&
      each.codigoObjetivoPlanoInvestimento === wish.codigoObjetivoPlanoInvestimento &&
      (!name || each.nomePersonalizadoContrato === name),
  );
  for (const { codigoContratoAssessoriaInvestimento: code } of alike) {
    const detail = await getDetailContract({ codigoContratoAssessoriaInvestimento: code });
    const isEqual =
      detail.valorObjetivoRentabilidadeContrato === wish.valorObjetivoContrato &&
      detail.valorAdicionalAplicacao === wish.valorAdicionalInvestimento;
    if (isEqual && (await findTotal(code)) === 0) return code;
  }
}
