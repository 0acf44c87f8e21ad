import { useEffect } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { DDA_MODULE, SCHEDULED_SLIPS } from './shared/constants';
import { tutorialMark } from './tutorial/mark';

/** `tipo` says which slips: the row that was pressed on a company's home, or `SCHEDULED_SLIPS`. */
type Props = ScreenProps<{ screen?: string; tipo?: string }>;

/** Companies see the tutorial first, unless they have closed it before or came for certain bills. */
async function firstScreen(tipo?: string) {
  if (tipo === SCHEDULED_SLIPS) return 'ScheduledBills';
  const isNew = KovUser.isPJ() && !tipo && !(await tutorialMark.isSet());
  return isNew ? 'DdaTutorial' : 'InitialScreen';
}

/** Entry point for other areas. It draws nothing, because the screens are in a module with its own stack. */
export default function BillSchedule({ navigation, route }: Props) {
  const { screen, tipo } = route.params;
  useEffect(() => {
    let isThere = true;
    void Promise.resolve(screen ?? firstScreen(tipo)).then((first) => {
      if (isThere) navigation.replace(DDA_MODULE, { screen: first, params: { tipo }, animated: false });
    });
    return () => {
      isThere = false;
    };
  }, [navigation, screen, tipo]);
  return null;
}
