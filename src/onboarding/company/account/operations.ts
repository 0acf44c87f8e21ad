/*
 * Declares the bank requests of the company account: including it, reading its data, listing
 * devices and documents, and storing product choices. Each constant is a typed function made by
 * `opening.post`, so the callers and the sandbox answers share the same field names. Only the
 * document list reshapes its answer on the way in.
 */
import { type OfTask, opening } from '../../core/operations';
import type { Agreement, RequestDocument } from '../../steps/agreements/operations';

interface OfCompany {
  numeroProtocoloSolicitacaoConta?: number;
  /** The company's customer number. */
  codigoCliente?: number;
}

export const includeAccount = opening.post<OfCompany & { numeroTarefaSolicitacaoConta: number }>('v1/pj/conta/incluir', {
  changes: true,
});

interface ProtocolData {
  codigoAgencia: string;
  digitoVerificadorAgencia: string;
  numeroConta: string;
  digitoVerificadorConta: string;
  /**
   * The area code and the phone number are optional, so callers have to handle an account without
   * a phone.
   */
  numeroDiscagemDiretaDistancia?: string;
  numeroTelefone?: string;
  indicadorOptInWhatsapp: string;
}

export const consultProtocol = opening.post<OfCompany & { codigoClienteRepresentante?: number }, ProtocolData>(
  'v1/pj/protocolo/consultar',
  { empty: 'Não foi possível obter os dados da conta.' },
);

/** The phones that already receive the representative's notifications. */
export const listRequestDevices = opening.post<
  { numeroProtocoloSolicitacaoConta?: number; codigoSistemaMovel: 8 },
  { listaDado?: object[] }
>('v3/dispositivo/listar');

type Listed = RequestDocument & Pick<Agreement, 'indicadorEnvioImagem' | 'formBase64'>;

/** The documents that the company signs. */
export const listRequestDocuments = opening.post<OfTask, Agreement[], { listaDocumento?: Listed[] }>('v1/pj/documentos', {
  // A missing list becomes an empty one. The two fields ending in `Solicitacao` are renamed to the
  // names that `Agreement` uses, and the other fields pass through unchanged.
  read: ({ listaDocumento = [] }) =>
    listaDocumento.map(({ nomeTipoDocumentoSolicitacao, codigoTipoDocumentoSolicitacao, ...document }) => ({
      ...document,
      nomeTipoDocumento: nomeTipoDocumentoSolicitacao,
      codigoTipoDocumento: codigoTipoDocumentoSolicitacao,
    })),
});

export const excludeOptInWhatsapp = opening.post<OfCompany>('v1/whatsapp/opt-in/excluir', { changes: true });

export const includeProductIntention = opening.post<
  OfCompany & {
    /**
     * The literal type fixes the quantity at one, but the array type doesn't limit `listaProduto`,
     * so callers have to keep the two in step.
     */
    quantidadeProduto: 1;
    listaProduto: {
      codigoItemOfertadoConta: number;
      codigoProduto: number;
      codigoModalidadeProduto: number;
      /**
       * 1 means that the company wants the product, 2 that it doesn't.
       */
      codigoEstadoIntencao: 1 | 2;
      diaDebitoProduto: string;
    }[];
  }
>('v1/produto/intencao', { changes: 'draft' });
