/*
 * Defines the steps of the proof of life, the draft they share and the body that is sent at the
 * end. The contract's mode decides which pictures are needed, and through them whether the data is
 * reviewed at all.
 */
import { type DocumentFiles, picture } from '@/journeys/documents/DocumentSlots';
import { defineFlow } from '@/journeys/flow/flow';
import { type Contract, keyOf, type ServantData } from './operations';

interface Reregistration {
  contract: Contract;
  currentContract: ServantData;
  reRegistrationData: ServantData;
  captures: DocumentFiles;
  protocol?: number;
}

/**
 * Each picture names the mode in which it is not needed, so a contract without a mode needs both.
 */
const CAPTURES = [
  {
    id: 'beneficiarySelfie',
    label: 'Selfie',
    missing: 'Falta a sua selfie.',
    options: { ...picture, frontCamera: true, cameraOnly: true },
    notIn: 'document-only',
  },
  { id: 'document', label: 'Documento com foto', missing: 'Falta a foto do documento.', notIn: 'selfie-only' },
];

/**
 * With "selfie-only" the document is left out and one capture remains. The flow then skips the
 * review, which needs more than one.
 */
export const capturesOf = ({ textoModo }: Contract) => CAPTURES.filter(({ notIn }) => notIn !== textoModo);

/**
 * Keeps the edited fields whose value differs from the current one. If only the e-mail was edited,
 * the result has that one member, and without edits it is empty.
 */
const changedData = (current: ServantData, edited: ServantData): Partial<ServantData> =>
  Object.fromEntries(
    Object.entries(edited).filter(([name, value]) => name in current && current[name as keyof ServantData] !== value),
  );

/** The institution gets the whole data, and reads what the customer has changed. */
export const reregistrationOf = ({ contract, currentContract, reRegistrationData, captures }: Reregistration) => ({
  ...reRegistrationData,
  ...keyOf(contract),
  dadosAlterados: changedData(currentContract, reRegistrationData),
  imagemDocumento: captures.document?.base64,
  imagemSelfie: captures.beneficiarySelfie?.base64,
});

/**
 * When only one picture has to be taken again, the draft keeps the data as loaded, so no changes
 * are sent.
 */
export const lifeProofFlow = defineFlow<Reregistration>({
  steps: [
    { name: 'LifeProofReview', applies: ({ contract }) => capturesOf(contract).length > 1 },
    { name: 'LifeProofDocuments' },
    { name: 'LifeProofPassword' },
  ],
});

export const LABELS: Record<keyof ServantData, string> = {
  nomeServidor: 'Nome',
  nomeMae: 'Nome da mãe',
  dataNascimento: 'Data de nascimento',
  codigoDocumentoIdentificadorServidor: 'Documento de identidade',
  textoEstadoCivil: 'Estado civil',
  textoEnderecoEmail: 'E-mail',
  textoLogradouroEnderecoServidor: 'Endereço',
  textoComplementarEnderecoServidor: 'Complemento',
};
