import type { Navigation, TemplateJourney } from '@/core/records';

type JourneyOpener = (journey: TemplateJourney, navigation: Navigation) => boolean | Promise<boolean>;

let opener: JourneyOpener | undefined;

/** The templates, which draw server-driven journeys, are above the core in the layers. So they register here how to open one. */
export function registerJourneyOpener(open: JourneyOpener) {
  opener = open;
}

export const journeyOpener = () => opener;
