import type { Complement } from './operations';

export const documentsToSend = ({ listaOcorrenciaDossie = [] }: Complement) =>
  listaOcorrenciaDossie
    .filter(({ indicadorEnvioCliente }) => indicadorEnvioCliente !== 'N')
    .map((entry) => ({ name: entry.nomeEspecieDocumento, id: entry.codigoTipoDocumentoImagem }));
