import { useEntry } from '../entry';
import type { ParcelSimulationResult } from './operations';

/** Passes a simulation to the native contracting screen. If the customer came from a builder's app, it also needs the CPF. */
export function contractingAction({ numeroSimulacao, cpf, financValue, months }: ParcelSimulationResult): string {
  const values = {
    numeroSimulacao,
    ...(useEntry.getState().externalPath && { cpf }),
    vlImovParaAnalise: financValue,
    prazoFinMaximo: months,
  };
  // The native screen doesn't decode "R$ 336.000,00". Only encode what would start another parameter.
  const query = Object.entries(values).map(([name, value]) => `${name}=${String(value).replace(/[&#]/g, encodeURIComponent)}`);
  return `aparelho:menu?acao=tela/PossoContratarFinancImob/entradaMeuImovel?${query.join('&')}`;
}
