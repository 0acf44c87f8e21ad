import { useQuery } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type CardEntry, openEntry } from '@/journeys/entries';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { SearchCards } from '@/journeys/lists/SearchCards';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { helpButton } from '../../shared/helpButton';

interface Props {
  title: string;
  /** Of the answer that `load` gives. */
  name: (string | number)[];
  load(): Promise<CardEntry[]>;
  above?: ReactElement;
  navigation: Navigation;
}

/** Shops one below the other. Where nothing stands above them, they can be searched by their names. */
export function ShopList({ title, name, load, above, navigation }: Props) {
  const query = useQuery({ queryKey: ['affiliates', ...name], queryFn: load }, queryClient);
  const renderRow = (shop: CardEntry) => (
    <NavigationLine
      chevron
      label={shop.description}
      description={shop.label}
      prefixImageProps={{ source: { uri: shop.image }, width: 56, height: 42, style: { borderRadius: 8 } }}
      onPress={() => openEntry(shop, navigation)}
    />
  );
  return (
    <ListScreen header={<NavbarHeader title={title} rightIconButtons={helpButton(navigation)} />}>
      <Loaded isList query={query}>
        {(shops) => {
          const list = { sections: [{ key: 'shops', data: shops }], keyExtractor: ({ id }: CardEntry) => id, renderRow };
          if (shops.length === 0) {
            const text = 'Volte em alguns dias: as ofertas mudam sempre.';
            return <Message iconName="fin-kov-store" title="Nenhuma loja aqui agora" text={text} />;
          }
          if (above) return <SectionCards {...list} header={above} />;
          return (
            <SearchCards
              {...list}
              placeholder="Buscar loja"
              nothingFound="Nenhuma loja com este nome"
              textsOf={({ description }) => [description]}
            />
          );
        }}
      </Loaded>
    </ListScreen>
  );
}
