import { gateway } from '@/core/request';
import type { ContractKey, LinkedAsset } from '../plan/contracts/operations';

const gpf = gateway('gpf');

/** Investments that don't belong to a goal and don't secure a loan. */
export const listLinkableAssets = gpf.get<void, LinkedAsset[], { listaOcorrenciaTabela?: LinkedAsset[] }>(
  'v1/contrato-assessoria/ativos-disponiveis',
  { read: (answer) => answer.listaOcorrenciaTabela ?? [] },
);

export const linkAsset = gpf.post<ContractKey & { codigoAtivoFinanceiro: number }, object>('v1/contrato-assessoria/vinculo', {
  mayBeEmpty: true,
});

/** The customer keeps the investments. */
export const closeContract = gpf.post<ContractKey, object>('v1/contrato-assessoria/encerramento', { mayBeEmpty: true });

export interface Redemption {
  codigoAtivoFinanceiro: number;
  valorResgate: number;
}

/** Redeems either all of them or none. */
export const redeemFromGoal = gpf.post<
  ContractKey & { listaAtivo: Redemption[] },
  { listaAtivoResgate: (Redemption & { nomeAtivoFinanceiro: string; dataCredito: string })[] }
>('v1/contrato-assessoria/resgate', { signed: true });
