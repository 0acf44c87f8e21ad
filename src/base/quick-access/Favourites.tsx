import type { Navigation } from '@/core/navigation';
import { EntryTiles } from '@/journeys/entries';
import { useFavourites } from './favourites';

export function Favourites({ navigation }: { navigation: Navigation }) {
  return <EntryTiles entries={useFavourites().favourites} navigation={navigation} />;
}
