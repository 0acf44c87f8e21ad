import type { Option } from '@/design-system/components/choice/options';
import { KovClientManager } from '../../core/client';
import { opening } from '../../core/operations';
import { currentVariant } from '../../core/variant';
import { type Listed, optionsOf } from '../form/options';

export const consultDocuments = opening.post<
  {
    codigoClienteOperador?: number;
    codigoCliente?: number;
    codigoClienteRelacionado?: number;
    codigoOrigemCadastramento: number;
  },
  { codigoTipoDocumento?: number }
>('v1/documento/consultar');

export const geTypesOfAddressProof = opening.post<
  void,
  Option[],
  { listaOcorrencia?: Listed<'codigoTipoComprovante', 'textoTipoComprovante'> }
>('v1/comprovante/endereco/tipos', {
  read: ({ listaOcorrencia }) => optionsOf(listaOcorrencia, 'codigoTipoComprovante', 'textoTipoComprovante'),
});

interface Upload {
  codigoTarefaSolicitacao: number;
  codigoTipoDocumento: number;
  codigoTipoComprovante?: number;
  nomeExtensao: string;
  textoBase64FrenteArquivo: string;
  textoBase64FundoArquivo?: string;
  /** The owner of the document, if it isn't the applicant. */
  codigoCliente?: number;
}

/** A second file for the same task and type replaces the first one. */
export const sendDocument = opening.post<Upload & Record<string, unknown>>('v1/documento/enviar', { changes: 'draft' });

/** Adds a file to the documents of the request. */
export function uploadDocument({ codigoCliente, codigoTipoComprovante = 0, textoBase64FundoArquivo = '', ...file }: Upload) {
  const { protocol, imageProtocol, mci } = KovClientManager.getClient();
  return sendDocument({
    numeroProtocoloSolicitacao: protocol,
    codigoTipoSolicitacao: currentVariant().requestType,
    codigoCliente: codigoCliente ?? mci,
    codigoClienteExecutante: mci,
    numeroProtocoloVinculador: imageProtocol,
    indicadorEnvioDossie: 'S',
    codigoTipoComprovante,
    textoBase64FundoArquivo,
    ...file,
  });
}

/** The types of files that aren't identity documents, for tasks that don't name one. */
export const DOCUMENT_CODES = { SELFIE: 50, INCOME_PROOF: 51, ADDRESS_PROOF: 52 };
