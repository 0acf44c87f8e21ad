/*
 * Chooses the kind, heading, title and text of the result screen for a payment's state. endingOf
 * looks at special cases first, then at a table of known states, and falls back to an uncertain
 * ending for a state the table lacks. Texts are functions, so they can use the draft's date,
 * amount and outcome at the time the screen is drawn.
 */
import { writeMoney } from '@/core/text';
import type { Result } from '@/journeys/pages/ResultScreen';
import { withBankText } from '@/journeys/task/uncertain';
import { PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';
import { answersDependant, isScheduled, type PixDraft } from '../draft';

type PixEnding = Required<Pick<Result, 'kind' | 'title'>> & { heading: string; text?(draft: PixDraft): string };

const cancelled: PixEnding = {
  kind: 'notice',
  heading: 'Cancelado',
  title: 'Pix cancelado',
  text: () => 'O valor continua na sua conta.',
};
/**
 * There is no text here: the reason comes from the refusal, if there is one.
 */
const refused: PixEnding = { kind: 'failed', heading: 'Não realizado', title: 'O Pix não foi realizado' };

/** Texts for each state. Only a certain success is called one. */
const endings: Record<number, PixEnding> = {
  [states.PAGO.code]: { kind: 'done', heading: 'Concluído', title: 'Pix enviado' },
  [states.AGENDADO.code]: {
    kind: 'done',
    heading: 'Concluído',
    title: 'Pix agendado',
    text: ({ date }) => `Vai sair em ${date}. Deixe saldo na conta nesse dia. Até lá, você pode cancelar.`,
  },
  [states.PENDENTE.code]: {
    kind: 'waiting',
    heading: 'Em andamento',
    title: 'Seu Pix está a caminho',
    text: () => 'O outro banco ainda vai confirmar. Você não precisa enviar de novo.',
  },
  [states.ANALISE_SEGURANCA.code]: {
    kind: 'waiting',
    heading: 'Em análise',
    title: 'Estamos conferindo este Pix',
    text: () => 'É para a sua segurança. Avisamos assim que ele for enviado.',
  },
  [states.PENDENTE_ASSINATURA.code]: {
    kind: 'waiting',
    heading: 'Falta assinar',
    title: 'Falta uma assinatura',
    text: (draft) =>
      isScheduled(draft)
        ? `O Pix sai em ${draft.date}, depois que a outra pessoa da empresa assinar.`
        : 'O Pix sai assim que a outra pessoa da empresa assinar.',
  },
  [states.CANCELADO_USUARIO.code]: cancelled,
  [states.CANCELADO_ANALISE_SEGURANCA_USUARIO.code]: cancelled,
  [states.NEGADO_SED.code]: refused,
  [states.ERRO_EFETIVACAO_SOL.code]: refused,
  [states.CANCELADO_SEGURANCA.code]: refused,
};

/**
 * Waiting rather than failed, because the payment may have gone through and sending it again could
 * pay twice.
 */
const unknown: PixEnding = {
  kind: 'waiting',
  heading: 'Sem confirmação',
  title: 'Ainda não sabemos se o Pix saiu',
  text: ({ amount, outcome }) =>
    withBankText(
      `A confirmação não chegou. Antes de enviar ${writeMoney(amount)} de novo, consulte aqui ou confira o extrato.`,
      outcome?.bankText,
    ),
};

/**
 * Keeps the kind and heading of unknown, but points to the future entries, where a scheduled
 * payment would be found.
 */
const perhapsScheduled: PixEnding = {
  ...unknown,
  title: 'Ainda não sabemos se o Pix foi agendado',
  text: ({ amount, date, outcome }) =>
    withBankText(
      `A confirmação não chegou. Antes de agendar ${writeMoney(amount)} para ${date} de novo, consulte aqui ou confira os lançamentos futuros no extrato.`,
      outcome?.bankText,
    ),
};

/**
 * Replaces the advice to check before paying again while the answer is still awaited; the title
 * stays uncertain.
 */
const beingLookedUp = () => 'Estamos consultando o banco. Isso pode levar alguns segundos.';

/** For refunds. */
const givenBack: PixEnding = { ...endings[states.PAGO.code], title: 'Pix devolvido' };

/** For a request by a dependant. */
const granted: PixEnding = { ...endings[states.PAGO.code], title: 'Pedido atendido' };

/** For a later day, while the bank hasn't confirmed it. */
const beingScheduled: PixEnding = {
  ...endings[states.PENDENTE.code],
  title: 'Estamos agendando seu Pix',
  text: ({ date }) => `O banco ainda vai confirmar o agendamento para ${date}. Você não precisa enviar de novo.`,
};

/** `isAsking`: the bank is being asked for the state. */
export function endingOf(state: number, draft: PixDraft, isAsking = false): PixEnding {
  // These three checks must precede the table, which has general entries for the same two states.
  // A refund that also answers a dependant is worded as a refund.
  if (state === states.PENDENTE.code && isScheduled(draft)) return beingScheduled;
  if (state === states.PAGO.code && draft.refundOf) return givenBack;
  if (state === states.PAGO.code && answersDependant(draft)) return granted;
  const lost = isScheduled(draft) ? perhapsScheduled : unknown;
  // isAsking matters just for states outside the table: a pending payment keeps its own text even
  // while the bank is asked.
  return endings[state] ?? (isAsking ? { ...lost, text: beingLookedUp } : lost);
}
