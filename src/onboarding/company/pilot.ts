import type { OpeningClient } from '../core/client';

export const PILOT_ROUTE = 'OnboardingPJPiloto';

/** The pilot has the same steps, an additional screen for microentrepreneurs and some different labels. */
export const isPilot = ({ initialRoute }: OpeningClient) => initialRoute === PILOT_ROUTE;
