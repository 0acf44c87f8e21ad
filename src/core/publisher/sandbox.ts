import { answer, answerAnyone, isCampaigning, isLentTo } from '@/sandbox';
import { type Article, findNews, findOffers, type Offer } from './operations';

/**
 * Sample texts come from the features: each puts its own into a `published.ts` next to its `sandbox.ts`, such as `export const
 * published = { 'perfil-configuracoes': [{ textoNoticia: '…' }] }`.
 */
const features = import.meta.glob<{ published: Record<string, Article[]> }>('/src/**/published.ts');

const LOAN = 'tela/SimularEmprestimo/entrada';

/** For adults who already invest. */
const offers: Offer[] = [
  { codigo: 'SALDO_POSITIVO', textoLabelContexto: 'Fazer meu saldo render', uriActionOffer: 'tela/SimularInvestimento/entrada' },
  { codigo: 'PAGAMENTO', textoLabelContexto: 'Simular um empréstimo', uriActionOffer: LOAN },
  { codigo: 'TRANSFERENCIA', textoLabelContexto: 'Simular um empréstimo', uriActionOffer: LOAN },
  { codigo: 'EXTRATO_CARTAO', textoLabelContexto: 'Trocar meus pontos', uriActionOffer: 'tela/TrocarPontos/entrada' },
];

/** For customers who don't invest yet. */
const invitation = {
  ofertas: [{ codigo: 'PIX', textoLabelContexto: 'Simular um empréstimo', uriActionOffer: LOAN }],
  dadosBCommerce: {
    codigoAcao: '8120',
    htmlBanner: 'Guardar dinheiro fica mais fácil com um <b>objetivo</b>.',
    textoBotaoBanner: 'Saiba mais',
    mensagemCampanha: 'Diga quanto quer juntar e até quando. O Kov mostra quanto guardar por mês e avisa se você atrasar.',
    textoBotaoDetalhamento: 'Criar objetivo',
    linkCampanha: JSON.stringify({ type: 1, target: 'GoalsList' }),
  },
};

export const answers = [
  answerAnyone(findNews, async ({ body }) => {
    const texts = await Promise.all(Object.values(features).map((load) => load()));
    return texts.flatMap(({ published }) => published[body.titulo] ?? []);
  }),
  answer(findOffers, ({ customer, session: { account }, bank }) => {
    if (customer.hasObjectedToOffers) return {};
    if (customer === bank.customers.teresa && isCampaigning()) return { ...invitation, notificacoes: [] };
    const isOffered = customer.investments.length > 0 && customer.guardians.length === 0;
    const fitting = offers.filter(({ uriActionOffer }) => !account || isLentTo(account) || uriActionOffer !== LOAN);
    return { ofertas: isOffered ? fitting : [], notificacoes: [] };
  }),
];
