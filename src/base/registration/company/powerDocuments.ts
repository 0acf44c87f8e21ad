import { getArticleList, type PowerDocument } from './operations';

export const powerDocuments = {
  queryKey: ['power documents'],
  queryFn: async () => (await getArticleList()).listaDocumentosPoder ?? [],
};

export const isDue = ({ indicadorRenovacao }: PowerDocument) => indicadorRenovacao === 'S';
