/*
 * Registers the screens of accident insurance as one module with common requirements, each loaded
 * by its own import when needed. `PersonalAccidentQuote` is the way in from outside, and takes its
 * `needs` from the module's first screen, so they're written only once.
 */
import { screensFor } from '@/core/bundles';
import type { FlowProps } from '@/journeys/flow/flow';
import { useSaleEntry } from '../kit/gates';

const ACCIDENT_MODULE = 'PersonalAccidents';

/** A module opens with its first screen. */
export const accidentModules = {
  [ACCIDENT_MODULE]: screensFor(['person', 'account in reais', 'more than savings', 'adult'], {
    AccidentQuoteScreen: () => import('./AccidentQuoteScreen'),
    // The confirmation uses the shared served step directly.
    AccidentConfirmationScreen: () => import('../quote/served/ServedStep'),
    SuccessScreen: () => import('./AccidentHiredScreen'),
    AccidentInfoScreen: () => import('./AccidentInfoScreen'),
  }),
};

const PersonalAccidentQuote = (props: FlowProps) => useSaleEntry(ACCIDENT_MODULE, props);
export const accidentEntry = {
  PersonalAccidentQuote: { screen: PersonalAccidentQuote, needs: accidentModules[ACCIDENT_MODULE].AccidentQuoteScreen.needs },
};
