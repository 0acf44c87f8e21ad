/*
 * Lists the branch's menu twice: first the entries that the customer opens most, then the whole
 * tree. Both lists go through menuEntries, so an entry behaves the same in either, and groups open
 * MenuSublevel with their key.
 */
import { useTopTransactions } from '@/base';
import type { ScreenProps } from '@/core/navigation';
import { renewAnswers } from '@/core/query';
import { EntryList } from '@/journeys/entries';
import { AbroadScreen, LoadedAbroad } from '../frame/AbroadScreen';
import { useRotulos } from '../frame/store';
import { menuEntries } from './menu';
import { useMenu } from './useMenu';

/** Everything that the branch offers, with the most used entries first. */
export default function Menu({ navigation }: ScreenProps) {
  const { menu, maisUsados, todosOsServicos, menuVazio } = useRotulos();
  const { query, tree } = useMenu();
  // The cast restores the tree's own item type, which menuEntries needs for its keys. If nothing
  // has been counted yet, the full list also loses its title, since there is nothing to set it
  // apart from.
  const mostUsed = useTopTransactions(tree) as typeof tree;
  return (
    <AbroadScreen title={menu} onRefresh={renewAnswers}>
      <LoadedAbroad query={query} listIn={() => tree} empty={{ iconName: 'fin-services', title: menuVazio }}>
        {() => (
          <>
            <EntryList title={maisUsados} entries={menuEntries(mostUsed)} navigation={navigation} />
            <EntryList
              title={mostUsed.length > 0 ? todosOsServicos : undefined}
              entries={menuEntries(tree)}
              navigation={navigation}
            />
          </>
        )}
      </LoadedAbroad>
    </AbroadScreen>
  );
}
