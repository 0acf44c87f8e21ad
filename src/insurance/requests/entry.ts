import { KovNavigation } from '@/core/navigation';
import { newIn } from '@/journeys/order/newIn';
import type { PolicyKey } from '../endorsements/operations';
import type { Trace } from '../quote/quote';
import { listHistory } from './operations';
import type { Requested } from './RequestedScreen';
import type { RequestKey, RequestKind } from './records';

/** What the insurer answers to a request. It may only send the protocol number. */
export type Sent = Pick<RequestKey, 'protocol'> & Partial<Pick<RequestKey, 'requestId'>>;

interface Asked {
  type: RequestKind;
  /** The service or event, which is also the request's name in the list. */
  name: string;
  /** What the result screen needs. */
  resultOf(sent: Sent): Requested;
}

/** Where a request is found if the answer to it gets lost: among those of its policy. */
export function amongRequests({ proposalId, product }: PolicyKey, { type, name, resultOf }: Asked): Trace {
  return {
    leave: () => KovNavigation.navigation?.push('InsuranceHistoryScreen', { proposalId, product }),
    ...newIn(
      async () => (await listHistory({ propostaId: proposalId })).historico ?? [],
      ({ numeroProtocolo }) => numeroProtocolo,
      ({ tipo, titulo }) => tipo === type && titulo === name,
      ({ numeroProtocolo, id }) => resultOf({ protocol: numeroProtocolo, requestId: id }),
    ),
  };
}
