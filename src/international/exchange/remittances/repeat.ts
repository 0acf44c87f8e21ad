import { parseComplement, readComplement } from '../complement';
import { type PastDossier, type Remittance, recuperarDossieRemessa } from './operations';

/** The data that a new transfer takes over from an earlier one. */
export interface DadosRemessa extends Remittance {
  numeroIdentificadorDossieOrigem: number;
  codigoSwift: string;
  codigoCompensacao: string;
  enderecoBeneficiario: string;
  cidadeBeneficiario: string;
}

/** The beneficiary's data can be in either of two places in the additional data. */
export function repeated(remittance: Remittance, past: PastDossier): DadosRemessa {
  const { textoComplementoDossie: text, textoCodigoSwift = '', textoCodigoCompensacao = '' } = past;
  const { nmBnfc = '', txEndBnfc = '', txCidBnfc = '' } = { ...readComplement(text), ...parseComplement(text) };
  return {
    ...remittance,
    nomeParticipante: remittance.nomeParticipante || nmBnfc,
    numeroIdentificadorDossieOrigem: remittance.numeroIdentificadorDossie,
    codigoSwift: textoCodigoSwift,
    codigoCompensacao: textoCodigoCompensacao,
    enderecoBeneficiario: txEndBnfc,
    cidadeBeneficiario: txCidBnfc,
  };
}

export const loadRepeated = async (remittance: Remittance): Promise<DadosRemessa> =>
  repeated(remittance, await recuperarDossieRemessa({ numeroIdentificadorDossieCambio: remittance.numeroIdentificadorDossie }));
