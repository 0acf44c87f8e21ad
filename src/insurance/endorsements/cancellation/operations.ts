import { getPolicyDetail, listContractedCoverages } from '../../central/operations';
import { insurer, policySystem } from '../../kit/systems';
import { changePolicy, type PolicyKey } from '../operations';

interface Reasons {
  /** A question that is asked before the password. */
  modal?: { title: string; text: string; yes: string; no: string };
  title: string;
  reasonListTitle: string;
  reasonList: { value: string | number; label: string }[];
}

interface PlainReasons {
  titulo: string;
  tituloListaMotivos: string;
  listaMotivos: { id: number; texto: string }[];
}

/** For newer products, the answer describes the screen. */
interface ReasonsScreen {
  tela: { cabecalho: { titulo: string } };
  motivos: { etiqueta: string; itens: { id: number; etiqueta: string }[] };
  modal?: { titulo: string; descricao: string; botaoConfirmar: string; botaoCancelar: string };
}

const readModal = ({ titulo, descricao, botaoConfirmar, botaoCancelar }: NonNullable<ReasonsScreen['modal']>) => ({
  title: titulo,
  text: descricao,
  yes: botaoConfirmar,
  no: botaoCancelar,
});

export function readReasons(answer: PlainReasons | ReasonsScreen): Reasons {
  if ('tela' in answer) {
    const { tela, motivos, modal } = answer;
    // If there is a question, the insurer expects the reason's number as text.
    const reasonList = motivos.itens.map(({ id, etiqueta }) => ({ value: modal ? String(id) : id, label: etiqueta }));
    return {
      title: tela.cabecalho.titulo,
      reasonListTitle: motivos.etiqueta,
      reasonList,
      ...(modal && { modal: readModal(modal) }),
    };
  }
  const reasonList = answer.listaMotivos.map(({ id, texto }) => ({ value: id, label: texto }));
  return { title: answer.titulo, reasonListTitle: answer.tituloListaMotivos, reasonList };
}

export const fetchCancellationReasons = policySystem.get<PolicyKey, Reasons, PlainReasons | ReasonsScreen>(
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

export const CANCELLED = 'O seguro foi cancelado.';

/** Whether a policy has ended, for a cancellation whose answer got lost. */
export async function hasEnded(proposalId: number): Promise<boolean> {
  const { apoliceId: id } = await getPolicyDetail({ id: proposalId });
  return (await listContractedCoverages({ id })).indicadorEncerrado;
}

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
