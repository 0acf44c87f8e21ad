/*
 * Reduces a proposal's documents to names and ids, without those marked as not sent by the
 * customer.
 */
import { isNo } from '@/core/text';
import type { Complement } from './operations';

export const documentsToSend = ({ listaOcorrenciaDossie = [] }: Complement) =>
  listaOcorrenciaDossie
    .filter(({ indicadorEnvioCliente }) => !isNo(indicadorEnvioCliente))
    .map((entry) => ({ name: entry.nomeEspecieDocumento, id: entry.codigoTipoDocumentoImagem }));
