import { getArticleList, type PowerDocument } from './operations';

export const loadPowerDocuments = async () => (await getArticleList()).listaDocumentosPoder ?? [];

export const isDue = ({ indicadorRenovacao }: PowerDocument) => indicadorRenovacao === 'S';
