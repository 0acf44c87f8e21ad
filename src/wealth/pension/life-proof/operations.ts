/*
 * Declares the requests of the proof of life: list the pending contracts, load the data of one,
 * and send it back with the pictures. A contract is identified by several numbers together, which
 * keyOf picks out for both later requests.
 */
import { pension } from '../shared/answers';

export interface Contract {
  nomeContratante: string;
  codigoContratante: number;
  numeroContratoRecadastramento: number;
  numeroIdentificadorServidor: number;
  numeroSequencialRecadastramentoServidor: number;
  /** "selfie-only" or "document-only" if only one of the two pictures has to be taken again. */
  textoModo?: string;
}

/**
 * Serves as the type's model and as the defaults, so a new field needs adding only here and in the
 * labels.
 */
export const BLANK = {
  nomeServidor: '',
  nomeMae: '',
  dataNascimento: '',
  codigoDocumentoIdentificadorServidor: '',
  textoEnderecoEmail: '',
  textoLogradouroEnderecoServidor: '',
  textoEstadoCivil: '',
  textoComplementarEnderecoServidor: '',
};
export type ServantData = typeof BLANK;

/**
 * The contract's codigoContratante is called numeroContratante in the requests. The mode is left
 * out.
 */
export const keyOf = (contract: Contract) => ({
  nomeContratante: contract.nomeContratante,
  numeroContratante: contract.codigoContratante,
  numeroContratoRecadastramento: contract.numeroContratoRecadastramento,
  numeroIdentificadorServidor: contract.numeroIdentificadorServidor,
  numeroSequencialRecadastramentoServidor: contract.numeroSequencialRecadastramentoServidor,
});
type Key = ReturnType<typeof keyOf>;

export const listContracts = pension.get('v1/recadastramento/contratos', {
  read: (answer: { listaContrato?: Contract[] }) => answer.listaContrato ?? [],
});

/**
 * Fields that the bank leaves out become empty strings, so the form has a value for each and the
 * comparison finds no false change.
 */
export const reregistrationDataRequest = pension.post<Key, ServantData, Partial<ServantData>>('v1/recadastramento/dados', {
  read: (answer) => ({ ...BLANK, ...answer }),
});

/**
 * The number is optional because the answer to the order may be empty.
 */
type Accepted = { numeroProtocolo?: number };

export const sendReregister = pension.post<
  Key & ServantData & { dadosAlterados: Partial<ServantData>; imagemDocumento?: string; imagemSelfie?: string },
  Accepted
>('v1/recadastramento/enviar', { signed: true, mayBeEmpty: true });
