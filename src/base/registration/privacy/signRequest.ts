import type { Navigation } from '@/core/navigation';
import { newIn } from '@/journeys/order/newIn';
import { sign } from '@/journeys/order/sign';
import { findRequests } from './operations';
import type { RequestKind } from './texts';

interface Request {
  title: string;
  /** Objections have none. The bank's list doesn't tell what they are about, so a lost one can't be found there. */
  kind?: RequestKind;
  send(password: string): Promise<{ numeroProtocolo?: string }>;
}

/** Signs and sends a request. Resolves to its protocol number, or to '' if the bank doesn't tell it. */
export async function signRequest({ title, kind, send }: Request, navigation: Navigation) {
  const done = await sign({
    title,
    checksDevice: false,
    leave: () => navigation.push('PrivacyRequests'),
    send,
    ...newIn(
      findRequests,
      ({ numeroProtocolo }) => numeroProtocolo,
      ({ codigoTipoAtendimento }) => kind !== undefined && codigoTipoAtendimento === kind,
    ),
  });
  return done && (done.answer.numeroProtocolo ?? '');
}
