import { answer, answerAnyone } from '@/sandbox';
import { findNews, findOffers, type News, type Offer } from './operations';

/**
 * A feature puts the texts that it expects into a `published.ts` beside its `sandbox.ts`:
 * `export const published = { 'perfil-configuracoes': [{ textoNoticia: '…' }] }`.
 */
const features = import.meta.glob<{ published: Record<string, News[]> }>('/src/**/published.ts');

/** For customers who invest already. */
const offers: Offer[] = [
  { codigo: 'SALDO_POSITIVO', textoLabelContexto: 'Fazer meu saldo render', uriActionOffer: 'tela/SimularInvestimento/entrada' },
  { codigo: 'PAGAMENTO', textoLabelContexto: 'Simular um empréstimo', uriActionOffer: 'tela/SimularEmprestimo/entrada' },
  { codigo: 'TRANSFERENCIA', textoLabelContexto: 'Simular um empréstimo', uriActionOffer: 'tela/SimularEmprestimo/entrada' },
  { codigo: 'EXTRATO_CARTAO', textoLabelContexto: 'Trocar meus pontos', uriActionOffer: 'tela/TrocarPontos/entrada' },
];

export const answers = [
  answerAnyone(findNews, async ({ body }) => {
    const texts = await Promise.all(Object.values(features).map((load) => load()));
    return texts.flatMap(({ published }) => published[body.titulo] ?? []);
  }),
  answer(findOffers, ({ customer }) => ({ ofertas: customer.investments.length > 0 ? offers : [], notificacoes: [] })),
];
