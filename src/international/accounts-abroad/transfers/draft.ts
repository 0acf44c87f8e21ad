import type { TransferKind } from './kinds';

export interface Beneficiary {
  /** Of one that the bank has on its list. */
  codigoBeneficiario?: string;
  nomeBeneficiario?: string;
  /** The SWIFT or ABA code of the bank; for a transfer inside the bank the code of its unit. */
  textoIdentificadorBanco?: string;
  textoAgenciaBeneficiario?: string;
  textoContaBeneficiario?: string;
  textoSiglaPais?: string;
  nomePaisBeneficiario?: string;
}

/** "C": the amount is what the beneficiary gets. "D": it is what leaves the account. */
export type AmountSide = 'C' | 'D';

/** What a customer puts together over the steps of a new transfer. */
export interface Draft {
  idLinhaSelecionada: TransferKind['id'];
  codigoTipoTransferencia: number;
  tipoTransferencia: TransferKind['type'];
  /** What the beneficiary gets. */
  moedaTransferencia: string;
  /** The purpose, in words, of a transfer to the bank in Brazil. */
  referenciaTransferenciaBrasil?: string;
  beneficiario: Beneficiary;
  /** "2026-12-31" */
  dataValor: string;
  /** Only its side says of which currency. */
  valorTransferencia: number;
  indicadorOrigemMoedaDebito: AmountSide;
  /** What leaves the account, as simulated. */
  valorDebito?: number;
}
