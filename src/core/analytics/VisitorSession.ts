import { sendToken } from '@/core/shell/report';

/** Ties what somebody does before they are a customer to one visitor. */
export const VisitorSession = {
  VISITOR_AREA: { ONBOARDING_PF: 'ONBOARDING_PF' },
  startMatomoSession: (area: string, visitor: string, dimensions: object) =>
    sendToken('startVisitorSession', area, visitor, dimensions),
};
