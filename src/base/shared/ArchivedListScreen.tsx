/*
 * Shows archived items as cards that can be searched. Nothing is loaded here: the caller passes
 * the sections in the route's parameters, and SearchCards gets the texts to search, the keys and
 * the rows from each item.
 */
import type { ScreenProps } from '@/core/navigation';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { SearchCards } from '@/journeys/lists/SearchCards';
import type { CardSection } from '@/journeys/lists/SectionCards';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';

/**
 * The amount arrives as finished text, so the same characters are searched and shown.
 */
interface ArchivedItem {
  id: string;
  titulo: string;
  /** "R$ 120,00" */
  valor: string;
}

/** A list of archived items. */
export default function ArchivedListScreen({ route: { params } }: ScreenProps<{ sections?: CardSection<ArchivedItem>[] }>) {
  // Opened without parameters, the screen shows the message for an empty list.
  const sections = params?.sections ?? [];
  return (
    <ListScreen header={<KovNavigationHeader title="Arquivadas" />}>
      <SearchCards
        placeholder="Busque por título ou valor"
        sections={sections}
        textsOf={({ titulo, valor }) => [titulo, valor]}
        keyExtractor={({ id }) => id}
        empty={{ iconName: 'files', title: 'Nada arquivado' }}
        renderRow={({ titulo, valor }) => <SimpleLine label={titulo} value={valor} />}
      />
    </ListScreen>
  );
}
