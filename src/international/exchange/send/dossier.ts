import type { ForeignAmount } from '@/core/text';
import { SALE } from '../codes';
import type { OperationKind } from '../operations';

/** A transfer abroad in the exchange system's format. Each step fills in some fields. */
export interface ExchangeDossier extends OperationKind {
  numeroIdentificadorDossieCambio?: number;
  /** In reais, including tax. */
  valorOperacao: number;
  valorOperacaoMoedaEstrangeira: ForeignAmount;
  codigoTipoMoedaOperacao: number;
  /** The purpose of the transfer, and its group. */
  codigoFatoOperacionalCambio: number;
  codigoGrupoOperacionalCambio: number;
  codigoTipoPagadorRecebedor: number;
  codigoPaisDestino?: number;
  /** "S" if the country requires an IBAN. */
  indicadorExigenciaCodigoIban?: string;
  /** An account number or an IBAN. */
  numeroContaBeneficiario?: string;
  textoCodigoSwift?: string;
  textoCodigoCompensacao?: string;
  /** Data about the beneficiary. */
  textoComplemento?: string;
  /** The result of checking an account at the branch in the United States. */
  textoComplementoDossie?: string;
  /** Set if this transfer repeats an earlier one. */
  numeroIdentificadorDossieOrigem?: number;
  codigoInterfaceCanal: number;
}

export const SALE_ABROAD: OperationKind = {
  codigoTipoOperacaoCambial: SALE,
  codigoProdutoOperacao: 701,
  codigoModalidadeProdutoOperacao: 1,
};

/** Removes the data of a previously chosen account, including the result of its check. */
export const NO_BANK: Partial<ExchangeDossier> = {
  numeroContaBeneficiario: undefined,
  textoCodigoSwift: undefined,
  textoCodigoCompensacao: undefined,
  textoComplementoDossie: undefined,
};

/** Removes the data of the former payee, who may live in another country. */
export const NO_DESTINATION: Partial<ExchangeDossier> = {
  ...NO_BANK,
  codigoPaisDestino: undefined,
  indicadorExigenciaCodigoIban: undefined,
};
