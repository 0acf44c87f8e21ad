import { gateway } from '@/core/request';

export interface Institution {
  numeroMarcaParticipanteOpenbanking: number;
  nomeMarcaParticipanteOpenbanking: string;
}

interface DataGroup {
  codigoAgrupamentoDado: number;
  textoUsuarioAgrupamentoDado: string;
  listaEscoposAgrupamentoClienteOPB: { textoEscopo: string }[];
}

export interface Permission {
  nomeAgrupamento: string;
  textoDescricaoPermissaoCompartilhado?: string;
}

export interface Consent extends Institution {
  numeroConsentimento: number;
  textoSituacao: string;
  /** "DD/MM/YYYY" */
  dataValidade: string;
  listaPermissao?: Permission[];
}

const mbp = gateway('mbp');
const empty = 'O Open Finance está indisponível no momento.';

export const getConsents = mbp.get<void, { listaConsentimento?: Consent[]; listaParticipante?: Institution[] }>(
  'v1/openbanking/consentimento',
  { empty },
);

/** Names the consent if the institution has requested it here, and not the customer. */
export interface AskedConsent {
  codigoConsentimento?: string;
}

export const getDataGroups = mbp.get<AskedConsent, { textoFinalidade: string; listaAgrupamento?: DataGroup[] }>(
  'v1/openbanking/consentimento/agrupamentos',
  { empty },
);

export const confirmConsent = mbp.post<
  AskedConsent & { numeroMarcaParticipanteOpenbanking: number; listaAgrupamento: number[] },
  { urlAutorizacao: string }
>('v1/openbanking/consentimento/confirmar', { changes: true, empty });

/** The bank's message for a consent that was requested for someone else. */
export const differentCpfError = 'O CPF do consentimento é diferente do CPF do cliente';

/** The institution that requests a consent. */
export const getInitialData = mbp.get<{ codigoConsentimento: string }, Institution>(
  'v1/openbanking/consentimento/kov-transmissor/dados-iniciais',
  { empty },
);
