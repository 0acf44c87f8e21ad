/*
 * Loads the branch's menu and turns it into a keyed tree for Menu and MenuSublevel.
 */
import { useMemo } from 'react';
import { useAnswer } from '@/core/query';
import { useConta } from '../frame/store';
import { menuTree } from './menu';
import { getMenu } from './operations';

/** The menu of the selected account's branch. */
export function useMenu() {
  const { siglaAgencia } = useConta();
  const query = useAnswer(getMenu, { siglaAgencia });
  // Rebuilt only when the answer changes; until there is one, the tree is empty.
  const tree = useMemo(() => menuTree(query.data ?? []), [query.data]);
  return { query, tree };
}
