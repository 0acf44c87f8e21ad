/*
 * Shows one searchable list from which the customer picks a part of the vehicle in the quote
 * draft. The `list` route parameter selects the definition that supplies the texts, the loader and
 * the way a choice is written back. Entries pass from the query through the sections to the search
 * cards, and a press stores the choice in the draft and returns to the screen before.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import type { FlowProps } from '@/journeys/flow/flow';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { SearchCards } from '@/journeys/lists/SearchCards';
import { sectionsOf } from '@/journeys/lists/sections';
import { Loaded } from '@/journeys/pages/Loaded';
import { useQuote } from '../../quote/quote';
import type { AutoDraft } from '../draft';
import { byInitial, loadVehicles, type SearchEntry, type VehicleListName, vehicleList } from './vehicle';

type Props = FlowProps & { route: { params: { list: VehicleListName } } };

export default function SearchListScreen(props: Props) {
  const quote = useQuote<AutoDraft>(props);
  const { vehicle = {} } = quote.draft;
  const list = vehicleList(props.route.params.list);
  // The earlier choice is part of the input, so another brand asks for another list of models. The
  // brand list has no `of` and passes undefined.
  const query = useAnswer(loadVehicles, { list: props.route.params.list, of: list.of?.(vehicle) });
  const dataSource = query.data;
  // Until the answer arrives the sections are built from an empty array. Without
  // `enableTitleSections`, as for models, no grouping is passed.
  const sections = useMemo(
    () => sectionsOf(dataSource ?? [], list.enableTitleSections ? byInitial : undefined),
    [dataSource, list],
  );

  // `list.take` returns a whole new vehicle: a brand drops the old model, while a model keeps the
  // other fields.
  function take(entry: SearchEntry) {
    quote.change({ vehicle: list.take(vehicle, entry) });
    props.navigation.goBack();
  }
  return (
    <ListScreen header={list.header}>
      <View style={{ gap: 8, marginHorizontal: 16, marginTop: 16 }}>
        <Title>{list.title}</Title>
        <Paragraph>{list.text}</Paragraph>
      </View>
      <Loaded query={query} empty={{ title: 'Nada para escolher', action: { label: 'Mudar os dados do carro' } }}>
        {() => (
          <SearchCards
            placeholder={`Buscar ${list.header.toLowerCase()}`}
            textsOf={({ label }: SearchEntry) => [label]}
            sections={sections}
            keyExtractor={({ value }) => value}
            renderRow={(entry) => (
              <NavigationLine
                chevron={false}
                label={entry.label}
                value={entry.value === list.chosen(vehicle) ? 'Escolhido' : undefined}
                onPress={() => take(entry)}
              />
            )}
          />
        )}
      </Loaded>
    </ListScreen>
  );
}
