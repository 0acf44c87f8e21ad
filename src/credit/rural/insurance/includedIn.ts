import type { ProposalDraft } from '../proposal/flow';
import type { Insurance } from './operations';

/** The insurance that is part of the proposal. */
export const includedIn = ({ pledge, agricultural, life }: ProposalDraft): Insurance[] => [
  ...(pledge?.responseInclude ? [pledge] : []),
  ...(agricultural?.listaSeguro ?? []).filter(({ cotacao }) => cotacao),
  ...(life?.responseInclude ? [life] : []),
];
