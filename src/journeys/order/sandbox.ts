import { answerAnyone, refuse, type Session } from '@/sandbox';
import { type DeviceProof, startChallenge } from './proveDevice';

const challenges = ({ records }: Session) => records('device challenges', () => new Map<string, string>());

/** Refuses operations that don't come from the customer's phone. Each proof can only be used once. */
export function checkDevice(session: Session, { idDesafio = '', respostaDesafio }: DeviceProof): void {
  const text = challenges(session).get(idDesafio);
  challenges(session).delete(idDesafio);
  const isRight = text && (respostaDesafio === undefined || atob(respostaDesafio).endsWith(`:${text}`));
  if (!isRight) throw refuse(403, 'Não reconhecemos este telefone', { providencia: 'Tente de novo em instantes.' });
}

export const answers = [
  answerAnyone(startChallenge, ({ session }) => {
    const [idDesafio, textoDesafio] = [crypto.randomUUID(), crypto.randomUUID()];
    challenges(session).set(idDesafio, textoDesafio);
    return { idDesafio, textoDesafio };
  }),
];

export const parameters = { WHATSAPP_CENTRAL_RELACIONAMENTO: '(61) 4004-0001' };
