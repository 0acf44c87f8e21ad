import { readComplement } from '../complement';
import { type PastDossier, type Remittance, recuperarDossieRemessa } from './operations';

/** What a new remittance takes over from a past one. */
export interface DadosRemessa extends Remittance {
  numeroIdentificadorDossieOrigem: number;
  codigoSwift: string;
  codigoCompensacao: string;
  enderecoBeneficiario: string;
  cidadeBeneficiario: string;
}

/** The beneficiary's address stands in the complement, or in the record inside it. */
export function repeated(remittance: Remittance, past: PastDossier): DadosRemessa {
  const { textoComplementoDossie: text, textoCodigoSwift = '', textoCodigoCompensacao = '' } = past;
  const { txEndBnfc = '', txCidBnfc = '' } = { ...readComplement(text), ...(text ? JSON.parse(text) : {}) };
  return {
    ...remittance,
    numeroIdentificadorDossieOrigem: remittance.numeroIdentificadorDossie,
    codigoSwift: textoCodigoSwift,
    codigoCompensacao: textoCodigoCompensacao,
    enderecoBeneficiario: txEndBnfc,
    cidadeBeneficiario: txCidBnfc,
  };
}

export const loadRepeated = async (remittance: Remittance): Promise<DadosRemessa> =>
  repeated(remittance, await recuperarDossieRemessa({ numeroIdentificadorDossieCambio: remittance.numeroIdentificadorDossie }));
