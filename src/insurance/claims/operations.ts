/*
 * Defines the calls to the insurer that a claim needs, and turns the insurer's Portuguese replies
 * into what the app works with. Lookups of events, goods, damages, times and addresses come first;
 * `sendClaimNotice` then returns the keys with which documents are listed and updated. The calls
 * hold no state, so callers pass these keys on themselves.
 */
import { KovError } from '@/core/errors';
import { having } from '@/core/request';
import { policySystem } from '../kit/systems';
import type { ClaimDocument, ClaimEvent, DocumentAction } from './records';

/**
 * The type arguments are the input, the result and, where they differ, the reply as it arrives,
 * which `read` converts.
 */
const { get, post } = policySystem;

/** What the policy covers. Given the day of the damage, "DD/MM/YYYY", the insurer refuses if the policy wasn't valid then. */
export const listClaimEvents = get<{ propostaId: number; dataOcorrencia?: string }, ClaimEvent[], { lsEventos?: ClaimEvent[] }>(
  'router/v1/sinistro/buscar-eventos',
  { read: ({ lsEventos = [] }) => lsEventos },
);

interface WireTime {
  horario: string;
  nrOrdemExibicao: number;
}
export const getBestContactTimes = get<
  void,
  { label: string; value: string; displayOrderNumber: number }[],
  { horarios: WireTime[] }
>('router/v1/sinistro/buscar-melhores-horarios-contato', {
  // The insurer gives times no id, so the text is both label and value. The order number is passed
  // on; nothing is sorted here.
  read: ({ horarios }) =>
    horarios.map(({ horario, nrOrdemExibicao }) => ({
      label: horario,
      value: horario,
      displayOrderNumber: nrOrdemExibicao,
    })),
});

interface WirePlace {
  bairro: string;
  municipio: string;
  endereco: string;
  cep: string;
  titulo: string;
  estado: string;
}
/**
 * `ClaimNotice` sends the chosen address back in this converted form, not with the names in which
 * it arrived.
 */
export interface InspectionAddress {
  neighborhood: string;
  city: string;
  place: string;
  postalCode: string;
  title: string;
  state: string;
}
export const getInspectionAddresses = get<{ propostaId: number }, InspectionAddress[], { lsEnderecos?: WirePlace[] }>(
  'router/v3/sinistro/buscar-enderecos-vistoria',
  {
    read: ({ lsEnderecos = [] }) =>
      lsEnderecos.map(({ bairro, municipio, endereco, cep, titulo, estado }) => ({
        neighborhood: bairro,
        city: municipio,
        place: endereco,
        postalCode: cep,
        title: titulo,
        state: estado,
      })),
  },
);

export const getPropertyTypes = get<
  { nrProposta: number; idEvento: number },
  { typePropertyId: number; typePropertyLabel: string }[],
  { dados?: { lsTipoBem?: { idTipoBem: number; nmTipoBem: string }[] } }
>('router/v1/sinistro/buscar-tipo-bem', {
  // There are none if nothing was damaged.
  read: ({ dados }) =>
    (dados?.lsTipoBem ?? []).map(({ idTipoBem, nmTipoBem }) => ({ typePropertyId: idTipoBem, typePropertyLabel: nmTipoBem })),
});

/**
 * The reply's `lsTipoBem` holds models here, not types. `??` also covers a list that is null.
 */
export const getPropertyModels = get<
  { idTipoBem: number },
  { modelPropertyId: number; typePropertyId: number; modelPropertyLabel: string }[],
  { dados?: { lsTipoBem?: { idModeloBem: number; nrTipoBem: number; nmModeloBem: string }[] } }
>('router/v1/sinistro/buscar-modelo-tipo-bem', {
  // Not all types of goods have models.
  read: ({ dados }) =>
    (dados?.lsTipoBem ?? []).map(({ idModeloBem, nrTipoBem, nmModeloBem }) => ({
      modelPropertyId: idModeloBem,
      typePropertyId: nrTipoBem,
      modelPropertyLabel: nmModeloBem,
    })),
});

export const getTypeDamages = get<
  void,
  { id: string; type: string }[],
  { lsTiposDanos: { idTipoDano: number; nmTipoDano: string }[] }
>('router/v1/sinistro/buscar-tipos-danos-ao-bem', {
  // Ids become strings here, but `ClaimNotice` takes `idTipoDano` as a number, so callers have to
  // convert them back.
  read: ({ lsTiposDanos }) => lsTiposDanos.map(({ idTipoDano, nmTipoDano }) => ({ id: String(idTipoDano), type: nmTipoDano })),
});

export interface ClaimNotice {
  propostaId: number;
  idEvento: number;
  ocorrencia: { data: string; relato: string };
  /**
   * Left out if nothing was damaged. `valorPrejuizo` is in reais.
   */
  bem?: { idTipoBem: number; idModeloBem: number; idTipoDano: number; valorPrejuizo: number };
  quantidade?: { unidade: string; valor: number };
  /**
   * Answers are lists of strings, even for sums: "120.5" means 120.50 reais.
   */
  respostas: { idPergunta: number; resposta: string[] }[];
  enderecoVistoria?: InspectionAddress;
  melhorHorario: string;
  contato: object;
  /** The account that receives the insurer's payment. */
  conta: object;
  possuiToken: boolean;
}

export const sendClaimNotice = post<ClaimNotice, { sinistroId: number; protocolo: string }>('router/v1/sinistro/comunicar', {
  changes: true,
  ...having('protocolo'),
});

interface ClaimKey {
  sinistroId: number;
  numProtocolo: string;
}
export const listClaimDocuments = get<ClaimKey, ClaimDocument[], { lsDocumentos?: ClaimDocument[] }>(
  'router/v1/sinistro/documentos',
  { read: ({ lsDocumentos = [] }) => lsDocumentos },
);

export const updateClaimDocument = post<
  ClaimKey & { idDocumento: number; acao: DocumentAction; conteudo?: string; mimetype?: string },
  true,
  { resultado: string }
>('router/v1/sinistro/atualizar-documento', {
  changes: true,
  // A failed upload can arrive as a normal reply, so `resultado` decides. Throwing keeps
  // `sendDocuments` from recording the file as received, and `nothingDone` marks the upload as not
  // carried out, in line with the request to send it again.
  read({ resultado }) {
    if (resultado !== 'OK') throw new KovError('A seguradora não recebeu o documento. Envie de novo.', { nothingDone: true });
    return true;
  },
});
