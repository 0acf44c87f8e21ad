import { gateway } from '@/core/request';
import type { ContractKey } from '../plan/contracts/operations';

const gpf = gateway('gpf');

export interface LinkableAsset {
  codigoAtivoFinanceiro: number;
  nomeAtivoFinanceiro: string;
  valorSaldoDisponivel: number;
}

/** Investments that don't belong to a goal and don't secure a loan. */
export const listLinkableAssets = gpf.get<void, LinkableAsset[], { listaOcorrenciaTabela?: LinkableAsset[] }>(
  'v1/contrato-assessoria/ativos-disponiveis',
  { read: (answer) => answer.listaOcorrenciaTabela ?? [] },
);

export const linkAsset = gpf.post<ContractKey & { codigoAtivoFinanceiro: number }, object>('v1/contrato-assessoria/vinculo', {
  mayBeEmpty: true,
});

/** The customer keeps the investments. */
export const closeContract = gpf.post<ContractKey, object>('v1/contrato-assessoria/encerramento', { mayBeEmpty: true });

interface Redemption {
  codigoAtivoFinanceiro: number;
  valorResgate: number;
}

export interface DatedRedemption extends Redemption {
  nomeAtivoFinanceiro: string;
  dataCredito: string;
  /** The income tax that the bank keeps. */
  valorImposto: number;
}

/**
 * Finds out the exact amounts and when they will be in the account. If an investment is redeemed completely, only the bank knows its
 * amount to the cent.
 */
export const checkGoalRedemption = gpf.post<
  ContractKey & { listaAtivo: (Redemption & { indicadorResgateTotal: 'S' | 'N' })[] },
  { listaAtivoResgate?: DatedRedemption[] }
>('v1/contrato-assessoria/resgate/validar', {
  empty: 'Não foi possível verificar o resgate. Tente de novo.',
});

/** Redeems either all investments or none. */
export const redeemFromGoal = gpf.post<ContractKey & { listaAtivo: Redemption[] }, { listaAtivoResgate?: DatedRedemption[] }>(
  'v1/contrato-assessoria/resgate',
  { signed: true, mayBeEmpty: true },
);
