import { useEffect } from 'react';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { DDA_MODULE } from './shared/constants';
import { tutorialMark } from './tutorial/mark';

interface Props {
  navigation: Navigation;
  /** `tipo` is the row of the company's home that was pressed. */
  route: { params?: { screen?: string; tipo?: string } };
}

/** A company that comes for nothing in particular is shown the tutorial, until it has closed it once. */
async function firstScreen(tipo?: string) {
  const isNew = KovUser.isPJ() && !tipo && !(await tutorialMark.isSet().catch(() => true));
  return isNew ? 'DdaTutorial' : 'InitialScreen';
}

/** The one way in from other areas. It draws nothing: the screens have bare names, and live on a stack of their own. */
export default function BillSchedule({ navigation, route }: Props) {
  const { screen, tipo } = route.params ?? {};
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
