import { type ByDossier, exchange } from '../gateway';

/** A component, in the exchange system's format. */
export interface WireComponent {
  tipoComponente: string;
  identificador?: string;
  rotulo: string;
  parametros?: { nome: string; valor: string }[];
  filhos?: WireComponent[];
}
export interface WireScreen {
  textoTituloTela?: string;
  listaComponentes?: WireComponent[];
}

export const RecuperarTelaDinamicaService = exchange.post<ByDossier, WireScreen>('v1/5388690/recuperar-tela-dinamica');

/** Sends the customer's answers, and returns the description of the next screen, if there is one. */
export const responderTelaDinamica = exchange.post<
  ByDossier & { listaResposta: { identificador: string; valor: string }[] },
  WireScreen
>('v1/5388693/responder-tela-dinamica', { signed: true, mayBeEmpty: true });
