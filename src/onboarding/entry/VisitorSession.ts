import { sendToken } from '@/core/shell/report';

/** Connects what visitors do before they become customers to one anonymous visitor. */
export const VisitorSession = {
  VISITOR_AREA: { ONBOARDING_PF: 'ONBOARDING_PF' },
  startMatomoSession: (area: string, visitor: string, dimensions: object) =>
    sendToken('startVisitorSession', area, visitor, dimensions),
};
