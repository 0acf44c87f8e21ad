/*
 * Builds navigation records for journeys, so that they can be opened like other targets.
 */
import { type NavigationRecord, NavigationTypes } from '@/core/navigation';

/**
 * The two automatic journeys share partner and service and differ only in their entry point.
 */
const journey = (partnerName: string, serviceName: string, entryPoint: string): NavigationRecord => ({
  type: NavigationTypes.OSTREL,
  params: { partnerName, serviceName, entryPoint },
});

/** Journeys that are described by the template server. */
export const PIX_OSTREL = {
  questions: journey('pix', 'qst-hbtl-pix', 'container'),
  automatic: journey('pix-autc', 'pix-autc-cntr', 'welcome'),
  automaticOnboarding: journey('pix-autc', 'pix-autc-cntr', 'pax-boas-vindas'),
};
