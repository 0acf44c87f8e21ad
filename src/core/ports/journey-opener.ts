import type { Journey, Navigation } from '@/core/records';

type JourneyOpener = (journey: Journey, navigation: Navigation) => boolean | Promise<boolean>;

let opener: JourneyOpener | undefined;

/** Server-driven journeys are drawn far above the core. Whoever draws them says here how one is opened. */
export function registerJourneyOpener(open: JourneyOpener) {
  opener = open;
}

export const journeyOpener = () => opener;
