import type { ReactElement } from 'react';
import type { Navigation } from '@/core/navigation';
import type { Answered } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import type { CardEntry } from '@/journeys/entries';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { helpButton } from '../../shared/helpButton';
import { OfferList } from '../shared/OfferList';

interface Props {
  title: string;
  query: Answered<CardEntry[]>;
  above?: ReactElement;
  navigation: Navigation;
}

/** On cards, the cashback comes first. In rows, it is the shop's name. */
const shopRow = ({ label, description = '', ...shop }: CardEntry): CardEntry => ({
  ...shop,
  label: description,
  description: label,
});

/** A list of shops. If there is nothing above it, it has a search field. */
export const ShopList = ({ title, query, above, navigation }: Props) => (
  <ListScreen header={<NavbarHeader title={title} rightIconButtons={helpButton(navigation)} />}>
    <OfferList
      query={{ ...query, data: query.data?.map(shopRow) }}
      empty={{
        iconName: 'fin-kov-store',
        title: 'Nenhuma loja aqui agora',
        text: 'Volte em alguns dias: as ofertas mudam sempre.',
      }}
      search={{ placeholder: 'Buscar loja', nothingFound: 'Nenhuma loja com este nome' }}
      above={above}
      navigation={navigation}
    />
  </ListScreen>
);
