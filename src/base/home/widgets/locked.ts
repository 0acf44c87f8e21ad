import { KovAccountType } from '@/core/accounts';
import { FeatureFlag, inPilot } from '@/core/features';

/** Widgets that an account type doesn't support. */
const ACCOUNT_TYPE_LOCKED_WIDGETS: Record<string, string[]> = {
  [KovAccountType.SIMPLARA]: ['loans', 'insurance'],
  [KovAccountType.CONTA_SALARIO]: ['loans', 'insurance', 'shopping'],
  [KovAccountType.NAO_CORRENTISTA]: ['balance', 'finance', 'goals'],
  [KovAccountType.PADRAO]: [],
  [KovAccountType.POUPANCA]: [],
};

/** Widgets that need a pilot. */
const pilots = { shopping: 'LOJAKOV', benefits: 'WIDGET_BENEFICIOS' };

/** Widgets that this customer can't have at the moment. */
export const getLockedWidgets = (accountType = ''): string[] => [
  ...(ACCOUNT_TYPE_LOCKED_WIDGETS[accountType] ?? []),
  ...lockedByServer(),
  ...Object.entries(pilots).flatMap(([widget, pilot]) => (inPilot(pilot) ? [] : [widget])),
];

/** A comma-separated list. The bank uses it to hide widgets whose service is down. */
const lockedByServer = () => FeatureFlag.getFeatureValue('WIDGETS_BLOQUEADOS')?.split(',') ?? [];
