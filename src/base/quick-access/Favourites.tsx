import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { areBundlesAsked, askBundles } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { createStyles, useStyles } from '@/design-system/theme';
import { EntryTiles } from '@/journeys/entries';
import { useFavourites } from './favourites';

/** All shortcuts appear together. If some came earlier, they would move just when the customer wants to press them. */
export function Favourites({ navigation }: { navigation: Navigation }) {
  const styles = useStyles(FavouritesStyles);
  const { favourites, isSettled } = useFavourites();
  const [areKnown, setKnown] = useState(areBundlesAsked);
  useEffect(() => void askBundles().then(() => setKnown(true)), []);
  if (areKnown && isSettled) return <EntryTiles entries={favourites} navigation={navigation} />;
  return (
    <View aria-hidden style={styles.row}>
      {[1, 2, 3, 4].map((place) => (
        <View key={place} style={styles.shape} />
      ))}
    </View>
  );
}

const FavouritesStyles = createStyles((tokens) => ({
  // The height of a tile with its label.
  row: { flexDirection: 'row', justifyContent: 'space-around', height: 84 },
  shape: { width: 56, height: 56, borderRadius: 16, backgroundColor: tokens.ColorBackgroundPressed },
}));
