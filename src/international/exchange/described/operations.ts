import { type Answered, exchange, responseOf } from '../gateway';

/** A component as the exchange system describes it. */
export interface WireComponent {
  tipoComponente: string;
  identificador?: string;
  rotulo?: string;
  parametros?: { nome: string; valor: string }[];
  filhos?: WireComponent[];
}
export interface WireScreen {
  textoTituloTela?: string;
  listaComponentes?: WireComponent[];
}

export const RecuperarTelaDinamicaService = exchange.post<
  { numeroIdentificadorDossieCambio: number },
  WireScreen,
  Answered<WireScreen>
>('v1/5388690/recuperar-tela-dinamica', responseOf());

/** What the customer has filled in. The answer describes the next screen. */
export const responderTelaDinamica = exchange.post<
  { numeroIdentificadorDossieCambio: number; listaResposta: { identificador: string; valor: string }[] },
  WireScreen,
  Answered<WireScreen>
>('v1/5388693/responder-tela-dinamica', { signed: true, ...responseOf<WireScreen>() });
