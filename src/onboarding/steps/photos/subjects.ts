import { optional, orFailure } from '@/core/query';
import type { Option } from '@/design-system/components/choice/options';
import type { OpeningClient } from '../../core/client';
import { ContaDigitalPJEventConstants, sendContaDigitalPJEvents } from '../../core/events';
import { listIncomeProofs } from '../occupation/operations';
import { type DocumentType, type GuidanceItem, listDocuments, loadUserData } from '../personal/operations';
import { consultDocuments, DOCUMENT_CODES, geTypesOfAddressProof } from './operations';

/** A type of document that the step accepts. */
interface DocumentOption {
  id: string;
  label: string;
  documentTypeCode: number;
  proofTypeCode?: number;
  documentTitleOrientation?: string;
  guidance?: GuidanceItem[];
}

/** Everything that differs between the steps that ask for pictures. */
interface PhotoSubject {
  title: string;
  text: string;
  sides: Side[];
  /** An illustration of the document. */
  example?: string;
  load(client: OpeningClient): Promise<{ options: DocumentOption[]; selected?: string; failure?: Error }>;
  /** The list in which the customer chooses the type of document. `missing` is shown if they continue without choosing. */
  choice?: { label: string; placeholder: string; missing: { title: string; text: string } };
  /** If an earlier task lets the customer skip the proofs, they can still do so here. */
  mayBeSkipped?: boolean;
  /** Called each time before the camera opens. */
  onOpen?(): void;
}

/** The camera's title consists of `before`, `word` in the accent colour, and `after`. */
export type Side = { id: 'front' | 'back'; label: string; before: string; word: string; after?: string };

const FRONT: Side = { id: 'front', label: 'Frente do documento', before: 'Foto da', word: 'frente', after: ' do documento' };
const BACK: Side = { id: 'back', label: 'Verso do documento', before: 'Foto do', word: 'verso', after: ' do documento' };
const PROOF: Side = { id: 'front', label: 'Foto do comprovante', before: 'Foto do', word: 'comprovante' };

const optionOf = (type: DocumentType): DocumentOption => ({
  id: String(type.codigoTipoDocumento),
  label: type.textoTipoDocumento,
  documentTypeCode: type.codigoTipoDocumento,
  documentTitleOrientation: type.tituloOrientacoes,
  guidance: type.documentosOrientacoes,
});

const ADDRESS_TIP = 'Confira se os dados estão legíveis e se o endereço completo aparece na foto';
const INCOME_TIP = 'Confira se seu nome, a data e o valor aparecem na foto';

function proofOption(documentTypeCode: number, proofTypeCode: number, label: string): DocumentOption {
  const tips = [
    'Verifique se o documento está completo e sem cortes',
    documentTypeCode === DOCUMENT_CODES.ADDRESS_PROOF ? ADDRESS_TIP : INCOME_TIP,
    'Escolha um lugar bem iluminado',
    'Evite sombras no documento',
  ];
  const guidance = tips.map((textoOrientacao, place) => ({ icone: place + 1, textoOrientacao }));
  const documentTitleOrientation = 'Dicas para a foto do comprovante';
  return { id: String(proofTypeCode), label, documentTypeCode, proofTypeCode, documentTitleOrientation, guidance };
}

const identity: PhotoSubject = {
  title: 'Fotografe seu documento',
  text: 'Use o documento original, fora do plástico.',
  sides: [FRONT, BACK],
  choice: {
    label: 'Tipo de documento',
    placeholder: 'Selecione o tipo de documento',
    missing: { title: 'Comprovante', text: 'É necessário escolher o tipo do documento.' },
  },
  async load(client) {
    const { items = [] } = await listDocuments();
    // If the data can't be loaded, the customer simply chooses the type of document.
    const { data: known, failure } = await orFailure(loadUserData(client));
    return { options: items.map(optionOf), selected: known && String(known.codigoTipoDocumentoIdentificacao), failure };
  },
};

const registeredIdentity: PhotoSubject = {
  title: 'Fotografe seu documento',
  text: 'Use o mesmo documento que está no seu cadastro.',
  sides: [FRONT, BACK],
  choice: identity.choice,
  async load(client) {
    const { mci } = client;
    const whose = { codigoClienteOperador: mci, codigoCliente: mci, codigoClienteRelacionado: mci };
    const registered = await optional(consultDocuments({ ...whose, codigoOrigemCadastramento: 5021 }));
    const codigoTipoDocumento = registered?.codigoTipoDocumento;
    // New customers may have no document on file. Then they choose the type.
    if (!codigoTipoDocumento) return identity.load(client);
    // Without the list, only the tips for the photo are missing.
    const { items = [] } = (await optional(listDocuments())) ?? {};
    const type = items.find((each) => each.codigoTipoDocumento === codigoTipoDocumento);
    const option = optionOf(type ?? { codigoTipoDocumento, textoTipoDocumento: '' });
    return { options: [option], selected: option.id };
  },
};

/** The types of proof to choose from. Without any the picture is enough, because it shows the type, too. */
async function proofOptions(documentTypeCode: number, types: Promise<Option[]>) {
  const { data = [], failure } = await orFailure(types);
  if (data.length > 0) return { options: data.map(({ id, label }) => proofOption(documentTypeCode, Number(id), label)) };
  const untyped = proofOption(documentTypeCode, 0, '');
  return { options: [untyped], selected: untyped.id, failure };
}

const proofChoice = {
  label: 'Tipo de comprovante',
  placeholder: 'Selecione',
  missing: { title: 'Tipo de comprovante', text: 'Escolha o tipo de comprovante' },
};

/** Keyed by route. */
export const SUBJECTS: Record<string, PhotoSubject> = {
  DocumentPhotosScreen: identity,
  RegisteredDocumentPhotoScreen: registeredIdentity,
  TeenDocumentPhotoScreen: {
    ...registeredIdentity,
    text: 'Basta a frente, com a sua foto.',
    sides: [FRONT],
    example: 'rg_jovem_frente',
  },

  IncomeProofScreen: {
    title: 'Comprove sua renda',
    text: 'Use um comprovante recente, em seu nome.',
    sides: [PROOF],
    choice: proofChoice,
    mayBeSkipped: true,
    load: () => proofOptions(DOCUMENT_CODES.INCOME_PROOF, listIncomeProofs()),
  },

  ProofPhotoScreen: {
    title: 'Comprove seu endereço',
    text: 'Use um comprovante recente.',
    sides: [PROOF],
    choice: proofChoice,
    mayBeSkipped: true,
    load: () => proofOptions(DOCUMENT_CODES.ADDRESS_PROOF, geTypesOfAddressProof()),
  },

  CompanyAddressProofScreen: {
    title: 'Comprove o endereço',
    text: 'Use um comprovante recente, como uma conta de água, luz, gás ou telefone.',
    sides: [PROOF],
    load: async () => ({ options: [proofOption(DOCUMENT_CODES.ADDRESS_PROOF, 1, '')] }),
    onOpen: () => sendContaDigitalPJEvents(ContaDigitalPJEventConstants.PJ_BTN_COMPROVANTE_RESIDENCIA),
  },
};
