import { gateway, withMembers } from '@/core/request';

export interface Institution {
  numeroMarcaParticipanteOpenbanking: number;
  nomeMarcaParticipanteOpenbanking: string;
}

interface DataGroup {
  codigoAgrupamentoDado: number;
  textoUsuarioAgrupamentoDado: string;
  listaEscoposAgrupamentoClienteOPB?: { textoEscopo: string }[];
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

interface Consents {
  listaConsentimento?: Consent[];
  listaParticipante?: Institution[];
}
// The bank may have other names for the lists, and for what they contain.
const listsIn: (answer: Consents) => Consents = withMembers({
  listaConsentimento: /^(lista.*)?consentimento/i,
  listaParticipante: /^(lista.*)?(participante|instituic|marca)/i,
});
const consentIn: (consent: Consent) => Consent = withMembers({
  numeroConsentimento: /^(numero|codigo|id|identificador)consentimento$/i,
  textoSituacao: /^(texto|nome).*(situacao|estado)/i,
  dataValidade: /^data.*(validade|vencimento|fim)/i,
});
const groupIn: (group: DataGroup) => DataGroup = withMembers({
  codigoAgrupamentoDado: /^(codigo|numero|id|identificador)agrupamento/i,
});

export const getConsents = mbp.get<void, Consents, Consents>('v1/openbanking/consentimento', {
  empty,
  read(answer) {
    const { listaConsentimento = [], listaParticipante } = listsIn(answer);
    return { listaConsentimento: listaConsentimento.map(consentIn), listaParticipante };
  },
});

/** Names the consent if the institution has requested it here, and not the customer. */
export interface AskedConsent {
  codigoConsentimento?: string;
}

interface Purpose {
  textoFinalidade: string;
  listaAgrupamento?: DataGroup[];
}
export const getDataGroups = mbp.get<AskedConsent, Purpose, Purpose>('v1/openbanking/consentimento/agrupamentos', {
  list: 'listaAgrupamento',
  empty,
  read: ({ listaAgrupamento = [], ...answer }) => ({
    ...withMembers({ textoFinalidade: /finalidade/i })(answer),
    listaAgrupamento: listaAgrupamento.map(groupIn),
  }),
});

export const confirmConsent = mbp.post<
  AskedConsent & { numeroMarcaParticipanteOpenbanking: number; listaAgrupamento: number[] },
  { urlAutorizacao?: string }
>('v1/openbanking/consentimento/confirmar', { changes: true, empty });

/** The bank's message for a consent that was requested for someone else. */
export const differentCpfError = 'O CPF do consentimento é diferente do CPF do cliente';

/** The institution that requests a consent. */
export const getInitialData = mbp.get<{ codigoConsentimento: string }, Institution>(
  'v1/openbanking/consentimento/kov-transmissor/dados-iniciais',
  { empty },
);
