import { KovAccountType } from '@/core/accounts';
import { enabled, FeatureFlag } from '@/core/features';

/** What an account type can't have. */
const ACCOUNT_TYPE_LOCKED_WIDGETS: Record<string, string[]> = {
  [KovAccountType.SIMPLARA]: ['loans', 'insurance'],
  [KovAccountType.CONTA_SALARIO]: ['loans', 'insurance', 'shopping'],
  [KovAccountType.NAO_CORRENTISTA]: ['balance', 'finance', 'goals'],
  [KovAccountType.PADRAO]: [],
  [KovAccountType.POUPANCA]: ['loans'],
};

/** Open to some customers only. */
const pilots = { shopping: 'LOJAKOV', benefits: 'WIDGET_BENEFICIOS' };

/** The widgets that this customer can't put on the home. */
export const getLockedWidgets = (accountType = ''): string[] => [
  ...(ACCOUNT_TYPE_LOCKED_WIDGETS[accountType] ?? []),
  ...lockedByServer(),
  ...Object.entries(pilots).flatMap(([widget, pilot]) => (enabled({ pilot }) ? [] : [widget])),
];

/** Names with commas between them: the bank takes a widget away whose service is down. */
const lockedByServer = () => FeatureFlag.getFeatureValue('WIDGETS_BLOQUEADOS')?.split(',') ?? [];
