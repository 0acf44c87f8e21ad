/*
 * Keeps what a session learns about the bank's attendants in a store. `doOperatorInfo` sends the
 * request, and the answer comes separately, as a message that fills the store.
 */
import { create } from 'zustand';
import { capitalizeWords } from '@/core/text';
import type { ConversationState } from '../conversation/conversation';
import { CHAT_HANDLED, CHAT_SENT, perSession } from '../session';

/** Names and photos of the attendants, by employee id. Each is only requested once. */
export const operatorsOf = perSession((session) => {
  const operators = create<ConversationState['people']>(() => ({}));
  const asked = new Set<string>();

  session.on(CHAT_HANDLED.operatorInfo, ({ payload: { matricula, nomeGuerra, textoFotoParticipante } }) => {
    if (!matricula || !nomeGuerra) return;
    const photo = typeof textoFotoParticipante === 'string' ? textoFotoParticipante : undefined;
    // `setState` merges, so the attendants already known remain.
    operators.setState({ [matricula]: { name: capitalizeWords(nomeGuerra), photo } });
  });

  function doOperatorInfo(matricula: string) {
    if (!/^[CF]/.test(matricula) || asked.has(matricula)) return;
    asked.add(matricula);
    // If the request couldn't be sent, the id is forgotten, so the attendant's next message asks
    // again.
    void session.pullTo(CHAT_SENT.askOperator, { payload: { matricula } }).then((hasLeft) => hasLeft || asked.delete(matricula));
  }

  return Object.assign(operators, { doOperatorInfo });
});
