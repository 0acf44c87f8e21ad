import { gateway } from '@/core/request';

interface Drawing {
  /** The kind of document and file, such as "pngPixBacen". */
  document: string;
  /** The receipt's token or text. */
  content: string;
}

/** Creates a file of a receipt, in Base64. */
export const drawReceipt = gateway('pgr').post<Drawing, string, { arquivoBase64: string }>('v1/comprovante/{document}', {
  headers: { 'X-QOR-CONTEUDO-COMPROVANTE': '{content}' },
  read: ({ arquivoBase64 }) => arquivoBase64,
});
