/*
 * Offers the way into the developer area at the end of a list, depending on whether the shared
 * entries let the developer entry through.
 */
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { Title } from '@/design-system/components/text/Title';
import { openEntry, useEntries } from '@/journeys/entries';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';
import { developerEntry } from './entries';

/** The last section of some lists, for developers. Draws nothing in other builds. */
export function DeveloperSection({ navigation }: { navigation: Navigation }) {
  // A list of one goes in, so the first element is either that entry or undefined, which hides the
  // title too.
  const [entry] = useEntries([developerEntry]);
  if (!entry) return null;
  return (
    <View>
      <Title starts={false} style={{ marginTop: 12, marginLeft: 16, marginBottom: 5 }}>
        Área do desenvolvedor
      </Title>
      <KovSimpleItem enabledChevron icon="ui-maintenance" title={entry.label} onPress={() => openEntry(entry, navigation)} />
    </View>
  );
}
