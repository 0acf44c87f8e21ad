import { useEntry } from '../entry';
import type { ParcelSimulationResult } from './operations';

/** Hands a simulation to the phone's own contracting screen. On the external path that has to be told whose it is. */
export function contractingAction({ numeroSimulacao, cpf, financValue, months }: ParcelSimulationResult): string {
  const values = {
    numeroSimulacao,
    ...(useEntry.getState().externalPath && { cpf }),
    vlImovParaAnalise: financValue,
    prazoFinMaximo: months,
  };
  const query = Object.entries(values).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return `aparelho:menu?acao=tela/PossoContratarFinancImob/entradaMeuImovel?${query.join('&')}`;
}
