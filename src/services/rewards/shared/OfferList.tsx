import type { ReactElement } from 'react';
import type { Navigation } from '@/core/navigation';
import type { Answered } from '@/core/query';
import type { CardEntry } from '@/journeys/entries';
import { SearchCards } from '@/journeys/lists/SearchCards';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { OfferRow } from './OfferRow';

interface Props {
  query: Pick<Answered<CardEntry[]>, 'data' | 'error'> & { refetch(): unknown };
  /** Shown if the list is empty. */
  empty: { iconName: string; title: string; text: string };
  /** The texts of the search field, which is only shown if there is nothing else above the list. */
  search: { placeholder: string; nothingFound: string };
  above?: ReactElement;
  navigation: Navigation;
}

/** A list of partners' offers with pictures. */
export function OfferList({ query, empty, search, above, navigation }: Props) {
  const renderRow = (offer: CardEntry) => <OfferRow offer={offer} navigation={navigation} />;
  return (
    <Loaded query={query} empty={empty}>
      {(offers) => {
        const list = { empty, sections: [{ key: 'offers', data: offers }], keyExtractor: ({ id }: CardEntry) => id, renderRow };
        if (above) return <SectionCards {...list} header={above} />;
        return <SearchCards {...list} {...search} textsOf={({ label, description }) => [label, description]} />;
      }}
    </Loaded>
  );
}
