import { gateway } from '@/core/request';

interface Drawing {
  /** What is drawn, and as what: "pngPixBacen". */
  document: string;
  /** The receipt's token, or its text. */
  content: string;
}

/** Draws a receipt as a file, in Base64. */
export const drawReceipt = gateway('pgr').post<Drawing, string, { arquivoBase64?: string }>('v1/comprovante/{document}', {
  headers: { 'X-QOR-CONTEUDO-COMPROVANTE': '{content}' },
  read: ({ arquivoBase64 = '' }) => arquivoBase64,
});
