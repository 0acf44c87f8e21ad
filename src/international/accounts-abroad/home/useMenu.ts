import { useMemo } from 'react';
import { useResource } from '../frame/resources';
import { useConta } from '../frame/store';
import { menuTree } from './menu';
import { getMenu } from './operations';

/** The menu of the selected account's branch. */
export function useMenu() {
  const { siglaAgencia } = useConta();
  const query = useResource(getMenu, { siglaAgencia });
  const tree = useMemo(() => menuTree(query.data ?? []), [query.data]);
  return { query, tree };
}
