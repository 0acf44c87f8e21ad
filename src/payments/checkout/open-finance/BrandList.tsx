/*
 * Loads the institutions, keeps those that `isOPFAccepted` lets through and shows them as one
 * searchable section. `Loaded` receives the query together with the text for an empty result, and
 * the rows are built from the query's data. Pressing a row only hands its brand to `onChoose`;
 * what follows is up to the caller.
 */
import { useMemo } from 'react';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SearchCards } from '@/journeys/lists/SearchCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { type Brand, getAllBrandList, isOPFAccepted } from './operations';

const LOGO = { width: 32, height: 32 };

/**
 * Declared outside the component, so that each render passes the same function to `useAnswer`.
 */
const loadBrands = async () => (await getAllBrandList()).filter(isOPFAccepted);

/** A list of institutions that can make the payment. It scrolls and has margins by itself. */
export function BrandList({ onChoose }: { onChoose(brand: Brand): void }) {
  const query = useAnswer(loadBrands);
  // The array keeps its identity until the data changes. Before there is data, the section is
  // simply empty.
  const sections = useMemo(() => [{ key: 'all', title: 'De onde sai o dinheiro?', data: query.data ?? [] }], [query.data]);
  return (
    <Loaded
      query={query}
      empty={{ iconName: 'bank-2', title: 'Nenhuma instituição disponível agora', text: 'Tente de novo mais tarde.' }}
    >
      {() => (
        <SearchCards
          sections={sections}
          placeholder="Buscar instituição"
          textsOf={({ nome }) => [nome]}
          keyExtractor={({ numero }) => String(numero)}
          renderRow={(brand) => (
            <NavigationLine
              label={brand.nome}
              prefixImageProps={brand.logoBase64 ? { source: { base64: brand.logoBase64 }, ...LOGO } : undefined}
              prefixIconProps={brand.logoBase64 ? undefined : { name: 'bank-2' }}
              onPress={() => onChoose(brand)}
            />
          )}
        />
      )}
    </Loaded>
  );
}
