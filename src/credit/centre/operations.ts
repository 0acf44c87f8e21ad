import { gateway } from '@/core/request';
import type { CreditLine } from '../lines/line';

export interface Offer extends CreditLine {
  codigoTipoOferta: number;
  nomeTipoOferta: string;
  /** The system that supplies the payroll margin. */
  codigoIdentificadorOrigemMargemConsignavel?: string;
}

/** Empty for customers without offers. */
export const listarOfertaAtivaCliente = gateway('cdc').post<
  void,
  { quantidadeOferta?: number; listaDetalhadaOfertaAgrupada?: Offer[] }
>('v1/oferta/listarOfertaAtivaCliente');
