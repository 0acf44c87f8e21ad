import { gateway } from '@/core/request';
import type { LineIdentifiers } from '../lines/line';

const cdc = gateway('cdc');

/** The types of terms that a customer agrees to. */
export const ClauseType = { CLAUSULAS_GERAIS: 1, AUTO_4790: 2, AUTO_INSS: 3, AUTO_MPDG: 4 } as const;

export const getAuthorizationTerm = cdc.post<{ codigoTipoClausula: number }, { listaTextoTermo?: object[] }>(
  'v1/contratoAdesao/consultarTermo',
  { empty: 'Erro ao carregar termos de responsabilidade.' },
);

export interface Authorization {
  /** "N" if the payer hasn't agreed. Only the INSS always says "S" if it has. */
  indicadorAutorizacao?: string;
  /** "DD.MM.YYYY" */
  dataValidadeAutorizacao?: string;
}
/** The request has been forwarded to the payer, who will answer later. */
export interface Registration {
  timestampInclusaoRegistro?: string;
}

/** If the answer gets lost, customers can simply give their authorisation again. */
const draft = { changes: 'draft' } as const;

export const registerMPDGAuthorization = cdc.post<void, Registration>('v1/mpdg/RegistroSolicitacao/incluir', draft);
export const registerSCCAuthorization = cdc.post<LineIdentifiers, Registration>('v1/scc/autorizacaoMargem/incluir', draft);
export const consultCovenantAuthorization = cdc.post<Registration, Authorization>('v1/convenio/autorizacao/consultar', {
  empty: 'A fonte pagadora ainda não respondeu.',
});

interface Benefit {
  codigoClienteBeneficiarioInstNacSeguridadeSocial: string;
  codigoLinhaCredito: number;
  numeroConvenio?: number;
}
interface Beneficiary {
  codigoClienteBeneficiarioInss: string;
}
type BenefitRegistration = { indicadorSolicitacaoRegistradoInstNacSeguridadeSocial: string };
const benefitRegistration = { ...draft, otherwise: 'Não foi possível gerar o seu termo.' };

export const consultINSSAuthorization = cdc.post<Benefit, Authorization>('v1/inss/autorizacao/consultar');
export const registerINSSAuthorization = cdc.post<Beneficiary, BenefitRegistration>(
  'v1/inss/autorizacao/incluir',
  benefitRegistration,
);
export const consultINSSAuthorizationNC = cdc.post<Benefit, Authorization>('v1/inss/naoCorrentista/autorizacao/consultar');
export const registerINSSAuthorizationNC = cdc.post<Beneficiary, BenefitRegistration>(
  'v1/inss/naoCorrentista/autorizacao/incluir',
  benefitRegistration,
);
