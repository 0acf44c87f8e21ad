/*
 * Describes links as data, with their texts, their targets and, where needed, a condition for
 * being visible. The two investment entries share texts and bundle settings but lead to different
 * places, and their opposite conditions let one of them show at a time.
 */
import { BUNDLES } from '@/core/bundles';
import { NavigationTypes, screenRecord } from '@/core/navigation';
import { KovUser } from '@/core/user';
import type { Entry } from '@/journeys/entries';

// Links to other places where the customer has, or could have, money.

const investments = {
  label: 'Central de Investimentos',
  description: 'Sugestões personalizadas para você',
  iconName: 'business-graph-line-2',
  event: { category: 'TELA_SALDO', action: 'CLICK', name: 'TELA_SALDO||CENTRAL_INVESTIMENTOS||INVESTIMENTOS' },
};
const investmentBundle = {
  type: NavigationTypes.SCREEN,
  targetBundle: BUNDLES.INVESTIMENTO,
  loginRequired: true,
  checkAuthorization: true,
};

export const investmentEntries: Entry[] = [
  {
    ...investments,
    id: 'youth investments',
    visibleWhen: KovUser.isBrotal,
    target: { ...investmentBundle, target: 'KovCashIndexScene' },
  },
  {
    ...investments,
    id: 'investments',
    // A function, so that the user is asked when visibility is checked and not once when the
    // module loads.
    visibleWhen: () => !KovUser.isBrotal(),
    target: {
      ...investmentBundle,
      accessibility: { type: NavigationTypes.RENDER, target: 'tela/SimularInvestimento/entrada', targetBundle: '' },
    },
  },
];

/**
 * The bundle is set after the spread, so it wins over one that the screen record may bring.
 */
export const otherOptions: Entry[] = [
  {
    id: 'open finance',
    label: 'Open Finance',
    description: 'Veja seu saldo em outras Instituições',
    iconName: 'synchronize',
    target: { ...screenRecord('EventsStatement'), targetBundle: BUNDLES.INVESTIMENTO },
  },
];
