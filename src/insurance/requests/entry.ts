import { routeTo } from '@/core/navigation';
import type { PolicyKey } from '../endorsements/operations';
import { backToPolicy } from '../kit/exits';
import { listHistory } from './operations';
import type { Requested } from './RequestedScreen';
import type { HistoryItem, RequestKey, RequestKind } from './records';

/** What the insurer answers to a request. It may only send the protocol number. */
export type Sent = Pick<RequestKey, 'protocol'> & Partial<Pick<RequestKey, 'requestId'>>;

/** Where a request is found if the answer to it gets lost: among those of its policy. `resultOf` returns what the result screen needs. */
export const entryAmongRequests = (
  type: RequestKind,
  { proposalId, product }: PolicyKey,
  resultOf: (sent: Sent) => Requested,
) => ({
  list: async () => (await listHistory({ propostaId: proposalId })).historico ?? [],
  idOf: ({ numeroProtocolo }: HistoryItem) => numeroProtocolo,
  isLike: ({ tipo }: HistoryItem) => tipo === type,
  read: ({ id, numeroProtocolo }: HistoryItem) => resultOf({ protocol: numeroProtocolo, requestId: id }),
  openList: () => backToPolicy(product, proposalId, [routeTo('InsuranceHistoryScreen', { proposalId, product })]),
});
