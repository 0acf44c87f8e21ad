import type { ReactElement } from 'react';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import type { CardEntry } from '@/journeys/entries';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { helpButton } from '../../shared/helpButton';
import { OfferList } from '../shared/OfferList';

interface Props {
  title: string;
  /** Of the answer that `load` gives. */
  name: (string | number)[];
  load(): Promise<CardEntry[]>;
  above?: ReactElement;
  navigation: Navigation;
}

/** On a card the cashback comes first; among rows the shop's name does. */
const shopRow = ({ label, description = '', ...shop }: CardEntry): CardEntry => ({
  ...shop,
  label: description,
  description: label,
});

/** Shops one below the other. Where nothing stands above them, they can be searched by their names. */
export const ShopList = ({ title, name, load, above, navigation }: Props) => (
  <ListScreen header={<NavbarHeader title={title} rightIconButtons={helpButton(navigation)} />}>
    <OfferList
      queryKey={['partner shops', ...name]}
      load={async () => (await load()).map(shopRow)}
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
