/*
 * Fetches the night period's texts from the publisher by title and fills gaps with built-in ones,
 * so callers can show a result even when nothing was published.
 */
import { NewsService, parsePublished } from '@/core/publisher';
import { optional } from '@/core/query';

interface Text {
  title?: string;
  description?: string;
}

const DIRECTORY = 505208;

/** Loads a published text. If it is missing or invalid, the screens use their own. */
async function requestPublisherText<T>(titulo: string): Promise<Partial<T>> {
  const answer = await optional(NewsService.requestNewsByTitle({ titulo, diretorio: DIRECTORY }));
  // No answer or an empty list gives undefined here, and the empty object stands in.
  return parsePublished<Partial<T>>(answer?.response[0]?.resumo, {});
}

export const openingText = () => requestPublisherText<Text & { lead: string }>('infoPixHorarioNoturnoInicio');

export const USUAL_SUCCESS_TEXTS = {
  notice: { title: 'Recebemos seu pedido', description: 'Acompanhe o horário noturno em Meus limites Pix.' },
  more: {
    lead: 'HORÁRIO NOTURNO',
    title: 'Sobre o horário noturno',
    description: 'Nesse período, seus Pix seguem o limite noturno no lugar do diurno.',
  },
};

export async function successTexts(): Promise<typeof USUAL_SUCCESS_TEXTS> {
  const { notice, more } = USUAL_SUCCESS_TEXTS;
  const { lead = more.lead, content } = await requestPublisherText<{ lead: string; content: Text[] }>(
    'infoPixHorarioNoturnoSucesso',
  );
  // Merged field by field: if `content` has one entry, only `more` changes and the notice keeps
  // its usual words.
  return { more: { ...more, ...content?.[0], lead }, notice: { ...notice, ...content?.[1] } };
}
