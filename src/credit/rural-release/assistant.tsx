/*
 * Keeps the assistant's wording for the stages of a release in one table and shows an entry when
 * the draft has fluxoAgro set; otherwise nothing is rendered. A screen picks its entry from
 * releaseWords and hands it to Assistant with the current draft. The table is checked with
 * satisfies, so its exact keys stay known and a misspelled one fails to compile.
 */
import { Tonvo } from '../rural/assistant/Tonvo';
import type { ReleaseDraft } from './flow';

/**
 * Spread into Tonvo as props, so the field names must match what it accepts.
 */
interface Words {
  title: string;
  text: string;
}

/** What the rural credit's assistant says about releases. */
export const releaseWords = {
  noneRequested: {
    title: 'Sobre o empreendimento financiado',
    text: 'Escolha o empreendimento e diga para quem vai cada parte do crédito.',
  },
  requested: {
    title: 'Sobre o valor a creditar',
    text: 'Este é o resumo do que você escolheu. Se estiver tudo certo, é só continuar.',
  },
  destinations: {
    title: 'Sobre os destinos do crédito',
    text: 'Marque quem recebe agora. O que ficar desmarcado não é pago.',
  },
  recipientTypes: {
    title: 'Sobre quem recebe',
    text: 'O crédito pode ir para a sua conta ou direto para quem vende a você.',
  },
  completed: { title: 'Crédito liberado', text: 'O valor já está na conta de quem recebe. Bom trabalho!' },
  registered: { title: 'Solicitação registrada', text: 'Agora é com o banco. Avisaremos você quando o crédito for liberado.' },
  inProgress: { title: 'Falta pouco', text: 'Confira quem recebe e quanto custa, e assine para liberar o crédito.' },
} satisfies Record<string, Words>;

/** The assistant only appears if the customer came from the rural credit area. */
export const Assistant = ({ draft, words }: { draft: ReleaseDraft; words: Words }) =>
  draft.fluxoAgro ? <Tonvo big {...words} /> : null;
