import type { OpeningClient } from '../core/client';

export const PILOT_ROUTE = 'OnboardingPJPiloto';

/** The pilot has the same steps, with a word for microentrepreneurs and some other labels. */
export const isPilot = ({ initialRoute }: OpeningClient) => initialRoute === PILOT_ROUTE;
