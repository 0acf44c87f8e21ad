import { answer, answerAnyone } from '@/sandbox';
import { findNews, findOffers, type News } from './operations';

/**
 * A feature puts the texts that it expects into a `published.ts` beside its `sandbox.ts`:
 * `export const published = { 'perfil-configuracoes': [{ textoNoticia: '…' }] }`.
 */
const features = import.meta.glob<{ published: Record<string, News[]> }>('/src/**/published.ts');

export const answers = [
  answerAnyone(findNews, async ({ body }) => {
    const texts = await Promise.all(Object.values(features).map((load) => load()));
    return texts.flatMap(({ published }) => published[body.titulo] ?? []);
  }),
  answer(findOffers, () => ({ ofertas: [], notificacoes: [] })),
];
