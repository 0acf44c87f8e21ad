import type { ForeignAmount } from '@/core/text';
import type { TransferKind } from './kinds';

export interface Beneficiary {
  nomeBeneficiario?: string;
  /** The bank's SWIFT or ABA code. For transfers within the bank, this is the branch's code. */
  textoIdentificadorBanco?: string;
  textoAgenciaBeneficiario?: string;
  textoContaBeneficiario?: string;
  textoSiglaPais?: string;
  nomePaisBeneficiario?: string;
}

/** "C" if the beneficiary receives exactly this amount, "D" if exactly this amount is debited. */
export type AmountSide = 'C' | 'D';

/** The data that the customer enters in the steps of a new transfer. */
export interface Draft {
  idLinhaSelecionada: TransferKind['id'];
  codigoTipoTransferencia: number;
  tipoTransferencia: TransferKind['type'];
  /** The currency that the beneficiary receives. */
  moedaTransferencia: string;
  /** The purpose as text, only for transfers to the bank in Brazil. */
  referenciaTransferenciaBrasil?: string;
  beneficiario: Beneficiary;
  /** "2026-12-31" */
  dataValor: string;
  /** The currency depends on `indicadorOrigemMoedaDebito`. */
  valorTransferencia: ForeignAmount;
  indicadorOrigemMoedaDebito: AmountSide;
}
