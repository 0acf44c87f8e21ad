import { scopedStore } from '@/core/state';
import { flag } from '@/core/text';
import type { DocumentFile } from '@/journeys/documents/DocumentSlots';
import { resumable } from '@/journeys/task/resumable';
import { VehicleFinancingConstants as Constants, VehicleFinancingTexts as Texts } from '../constants';
import { postDocumentSeller } from '../operations';
import type { DocumentRequest } from '../records';

interface VehicleDocument extends DocumentFile {
  name: string;
  key: string;
  required: true;
  hue: 'br';
  disableLeftSwipe: false;
}
type Place = 'invoice' | 'front' | 'verse';
export type Documents = Partial<Record<Place, VehicleDocument>>;

/** A screen that asks for files. Without `documentType`, it asks for the invoice. */
export interface DocumentStep {
  documentResend: DocumentRequest;
  documentType?: typeof Constants.DOC_ATPV | typeof Constants.DOC_CRV;
}

/** The steps for the requested documents, with the invoice first. */
export function stepsOf(documentResend: DocumentRequest): DocumentStep[] {
  const types = { NF: undefined, ATPV: Constants.DOC_ATPV, CRV: Constants.DOC_CRV };
  return documentResend.split('_').map((part) => ({ documentResend, documentType: types[part as keyof typeof types] }));
}

/**
 * The names of the files that a step asks for. Only the first is required, because some certificates have nothing on the back.
 */
export function namesOf({ documentResend, documentType }: DocumentStep): string[] {
  if (!documentType) return [Texts.INVOICE];
  const isCombined = documentResend === Constants.NF_ATPV || documentResend === Constants.NF_CRV;
  if (documentType === Constants.DOC_ATPV) return [isCombined ? Texts.ATPV_E : Texts.ADD_ATPV_E_CRV_FRONT];
  return [isCombined ? Texts.CRV_DUT_FRONT : Texts.ADD_ATPV_E_CRV_FRONT, Texts.CRV_DUT_BACK];
}

const FRONTS: string[] = [Texts.ADD_ATPV_E_CRV_FRONT, Texts.CRV_DUT_FRONT, Texts.ATPV_E];
export const placeOf = (name: string): Place => (name === Texts.INVOICE ? 'invoice' : FRONTS.includes(name) ? 'front' : 'verse');

export const canContinue = (step: DocumentStep, documents: Documents) => Boolean(documents[placeOf(namesOf(step)[0])]?.base64);

/** The files by the number of their proposal. They are kept while the customer uses other parts of the app. */
export const useDocuments = scopedStore<Record<number, Documents | undefined>>('session', () => ({}));
const documentsOf = (proposalNumber: number) => useDocuments.getState()[proposalNumber] ?? {};

/** Without a file, the document is removed. */
export function setVehicleDocument(proposalNumber: number, name: string, file?: DocumentFile) {
  const document: VehicleDocument | undefined = file && {
    name,
    key: name.toLowerCase().replace(' ', '-'),
    required: true,
    type: file.type,
    mimetype: file.mimetype,
    base64: file.base64,
    hue: 'br',
    disableLeftSwipe: false,
  };
  useDocuments.setState({ [proposalNumber]: { ...documentsOf(proposalNumber), [placeOf(name)]: document } });
}

/** Sends the files one by one. Another try continues with the one that failed. */
export async function sendDocuments(proposalNumber: number, request: DocumentRequest) {
  const documents = documentsOf(proposalNumber);
  const files = stepsOf(request)
    .flatMap(namesOf)
    .flatMap((name) => documents[placeOf(name)] ?? []);
  const chain = resumable(`vehicle documents ${proposalNumber}`);
  for (const { name, mimetype, base64 } of files) {
    const sent = { proposalNumber, place: placeOf(name), name, mimetype, base64, isLast: flag(name === files.at(-1)?.name) };
    await chain.step(sent.place, () => postDocumentSeller(sent).then(() => true), sent.isLast + base64);
  }
  await chain.clear();
  useDocuments.setState({ [proposalNumber]: undefined });
}
