import { listed } from '../../kit/listed';
import { insurer, policySystem } from '../../kit/systems';
import { changePolicy, type PolicyKey } from '../operations';

interface Reasons {
  /** A question that is asked before the password. */
  modal?: { title: string; text: string; yes: string; no: string };
  title: string;
  reasonListTitle: string;
  reasonList: { value: string | number; label: string }[];
}

/** The answer has two possible formats: plain fields, or a description of the screen. */
interface WireReasons {
  titulo?: string;
  tituloListaMotivos?: string;
  listaMotivos?: { id: string | number; texto: string }[];
  tela?: { cabecalho?: { titulo?: string } };
  motivos?: { etiqueta: string; itens?: { id: string | number; etiqueta: string }[] };
  modal?: { titulo?: string; descricao?: string; botaoConfirmar?: string; botaoCancelar?: string };
}

const readModal = ({
  titulo: title = 'Quer cancelar o seguro?',
  descricao: text = '',
  botaoConfirmar: yes = 'Cancelar seguro',
  botaoCancelar: no = 'Manter seguro',
}: NonNullable<WireReasons['modal']>) => ({ title, text, yes, no });

export function readReasons({ tela, motivos, modal, titulo = '', tituloListaMotivos = '', listaMotivos }: WireReasons): Reasons {
  if (tela && motivos) {
    // If there is a question, the insurer expects the reason's number as text.
    const reasonList = listed(motivos.itens).map(({ id, etiqueta }) => ({ value: modal ? String(id) : id, label: etiqueta }));
    return {
      title: tela.cabecalho?.titulo ?? titulo,
      reasonListTitle: motivos.etiqueta,
      reasonList,
      ...(modal && { modal: readModal(modal) }),
    };
  }
  const reasonList = listed(listaMotivos).map(({ id, texto }) => ({ value: id, label: texto }));
  return { title: titulo, reasonListTitle: tituloListaMotivos, reasonList };
}

export const fetchCancellationReasons = policySystem.get<PolicyKey, Reasons, WireReasons>(
  'v1/endossos/{product}/{proposalId}/cancelamento/motivos',
  { read: readReasons },
);

/** The numbers that identify a home policy in the system where it was sold. */
export const fetchContractChassis = policySystem.get<
  { proposalId: number },
  { numeroContrato: string; nomeIdentificadorChassi: string }
>('v1/endossos/residencial/{proposalId}/consulta-contrato-chassi');

interface Cancellation extends PolicyKey {
  version: string;
  motivo: string | number;
  numeroContrato?: string;
  nomeIdentificadorChassi?: string;
  /** Only for products that need to know who cancels. */
  codigoPessoa?: string;
  codigoCanalVendaEndosso?: string;
  solicitador?: string;
  /** The account for the returned part of a home insurance premium. */
  banco?: string;
  agencia?: string;
  conta?: string;
  tipoConta?: string;
}

export const cancelInsurance = changePolicy<Cancellation>('{version}/endossos/{product}/{proposalId}/cancelamento');

// The newer system for changes. It checks and explains a change by its code, and doesn't need the password.
const changes = insurer('kovs-endossos');

interface Change {
  proposalId: number;
  code: string;
}

export const validateEndorsement = changes.post<
  { proposalId: number },
  { endorsementValid: boolean; textMessage?: string },
  { endossoValido: boolean; textoMensagem?: string }
>('v2/endossos/{proposalId}/validar', {
  read: ({ endossoValido, textoMensagem }) => ({ endorsementValid: endossoValido, textMessage: textoMensagem }),
});

export const fetchEndorsementTexts = changes.get<
  Change,
  { titleText: string; textContent: string; textComplement?: string },
  { textoTitulo: string; textoConteudo: string; textoComplemento?: string }
>('v2/endossos/{proposalId}/textos/{code}', {
  read: ({ textoTitulo, textoConteudo, textoComplemento }) => ({
    titleText: textoTitulo,
    textContent: textoConteudo,
    textComplement: textoComplemento,
  }),
});

export const includeEndorsement = changes.post<Change, { textReasonResponse: string }, { textoMotivoEndossoResposta?: string }>(
  'v2/endossos/{proposalId}/incluir/{code}',
  {
    mayBeEmpty: true,
    read: ({ textoMotivoEndossoResposta = '' }) => ({ textReasonResponse: textoMotivoEndossoResposta }),
  },
);
