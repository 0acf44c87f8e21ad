import { SALE } from '../codes';
import type { OperationKind } from '../operations';

/** A remittance abroad as the exchange system keeps it. Each step fills some of its members. */
export interface ExchangeDossier extends OperationKind {
  numeroIdentificadorDossieCambio?: number;
  /** In reais, the tax included. */
  valorOperacao: number;
  valorOperacaoMoedaEstrangeira: number;
  codigoTipoMoedaOperacao: number;
  /** The nature of the operation, and the group it belongs to. */
  codigoFatoOperacionalCambio: number;
  codigoGrupoOperacionalCambio: number;
  codigoTipoPagadorRecebedor: number;
  codigoPaisDestino?: number;
  /** "S" when the country wants an IBAN. */
  indicadorExigenciaCodigoIban?: string;
  /** An account number or an IBAN. */
  numeroContaBeneficiario?: string;
  textoCodigoSwift?: string;
  textoCodigoCompensacao?: string;
  /** The beneficiary. */
  textoComplemento?: string;
  /** What became of the check of an account at the unit in the United States. */
  textoComplementoDossie?: string;
  /** Of the remittance that this one repeats. */
  numeroIdentificadorDossieOrigem?: number;
  codigoInterfaceCanal: number;
}

export const SALE_ABROAD: OperationKind = {
  codigoTipoOperacaoCambial: SALE,
  codigoProdutoOperacao: 701,
  codigoModalidadeProdutoOperacao: 1,
};

/** Another account leaves nothing of the one that was chosen before, nor of its check. */
export const NO_BANK: Partial<ExchangeDossier> = {
  numeroContaBeneficiario: undefined,
  textoCodigoSwift: undefined,
  textoCodigoCompensacao: undefined,
  textoComplementoDossie: undefined,
};
