import type { ProposalDraft } from '../proposal/flow';
import type { Insurance } from './operations';

/** The insurances that the customer has taken. */
export const includedIn = ({ pledge, agricultural, life }: ProposalDraft): Insurance[] => [
  ...(pledge?.responseInclude ? [pledge] : []),
  ...(agricultural?.listaSeguro ?? []).filter(({ cotacao }) => cotacao),
  ...(life?.responseInclude ? [life] : []),
];
