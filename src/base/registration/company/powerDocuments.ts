/*
 * Tells from a document's renewal flag whether it is due, with "S" meaning yes.
 */
import { isYes } from '@/core/text';
import { getArticleList, type PowerDocument } from './operations';

export const loadPowerDocuments = async () => (await getArticleList()).listaDocumentosPoder ?? [];

export const isDue = ({ indicadorRenovacao }: PowerDocument) => isYes(indicadorRenovacao);
