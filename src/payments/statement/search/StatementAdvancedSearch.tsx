/*
 * Searches the account's entries for a text and lists the matches by day, with a heading where a
 * new year begins. useAdvancedSearch holds the text, the query and how far the search reaches, and
 * this screen chooses its footer button and content from that. Once the search is at its widest,
 * the button leads to the months instead.
 */
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { SearchField } from '@/design-system/components/field/SearchField';
import { Divider } from '@/design-system/components/line/Divider';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { type ReplyTo, reply } from '@/journeys/flow/reply';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Message } from '@/journeys/pages/Message';
import { AccountEntryList, byDay } from '../list/AccountEntryList';
import { DayHeading } from '../list/DayHeading';
import { shortDayTitle } from '../list/days';
import type { AccountEntry } from '../record/entry';
import { exampleHint, isSearchable, MAXIMUM_NUMBER_CHARACTERES } from './terms';
import { useAdvancedSearch } from './useAdvancedSearch';

const RESULT_NOT_FOUND_MESSAGE = 'Resultado não encontrado, tente outras palavras.';
/**
 * Created once outside the component, so the list gets the same grouping on each render.
 */
const grouping = byDay(shortDayTitle);
/**
 * Skips "DD/MM/", so "15/05/2026" gives "2026".
 */
const yearOf = (day: string) => day.slice(6);

/** The first day of each year in the list. */
const firstDaysOfYears = (entries: AccountEntry[] = []) =>
  entries.filter(({ day }, place) => place === 0 || yearOf(entries[place - 1].day) !== yearOf(day)).map(({ day }) => day);

interface Parameters {
  text?: string;
  /** Shows all months in the statement from which the customer comes. */
  months?: ReplyTo<void>;
}

/** Lets the bank search several months of the current account. */
export default function StatementAdvancedSearch({ navigation, route }: ScreenProps<Parameters>) {
  // A text from the route is cut to the same limit as the field below.
  const { text, change, search, mayWiden, isWidest, query, hasSearched } = useAdvancedSearch(
    route.params.text?.slice(0, MAXIMUM_NUMBER_CHARACTERES) ?? '',
  );
  // Passed as a function, so React only calls it for the first render and the example doesn't
  // change while the customer types.
  const [hint] = useState(exampleHint);
  const found = query.data;
  // Compares each entry with the one before, so entries of a year must be together. The days
  // 02/01/2026, 30/12/2025 and 12/12/2025 give the first two. Before an answer, the list is empty.
  const firstDays = useMemo(() => firstDaysOfYears(found?.entries), [found]);
  // `count` covers all matches, `entries` only those that were sent. With 120 matches and 50
  // entries, the header adds that these are the 50 most recent.
  const isCut = found && found.count > found.entries.length;

  function showMonths() {
    navigation.navigate('AccountStatementEntry');
    // Only a statement that passed `months` gets a reply. Otherwise the customer just arrives at
    // the entry screen.
    if (route.params.months) reply(route.params.months, undefined);
  }
  // The first search has a primary button. When it can be widened, the same `search` runs from a
  // secondary one. Both stay disabled while the text isn't searchable.
  return (
    <ListScreen
      header="Buscar no extrato"
      footer={
        isWidest ? (
          <Button label="Escolher um mês" kind="secondary" onPress={showMonths} />
        ) : (
          <Button
            label={mayWiden ? 'Buscar em 6 meses' : 'Buscar'}
            kind={mayWiden ? 'secondary' : 'primary'}
            disabled={!isSearchable(text)}
            onPress={search}
          />
        )
      }
    >
      <SearchField
        accessibilityLabel="Buscar no extrato"
        placeholder={hint}
        value={text}
        maxLength={MAXIMUM_NUMBER_CHARACTERES}
        onChangeText={change}
        onSubmitEditing={search}
        style={field}
      />
      {hasSearched ? (
        <AccountEntryList
          navigation={navigation}
          query={query}
          entries={found?.entries}
          grouping={grouping}
          empty={{ iconName: 'ui-search', title: RESULT_NOT_FOUND_MESSAGE, text: found?.summary }}
          header={
            found?.count ? (
              <Paragraph>{found.summary + (isCut ? `. Estes são os ${found.entries.length} mais recentes.` : '')}</Paragraph>
            ) : null
          }
          renderHeading={({ key, title = '' }) => (
            <>
              {firstDays.includes(key) && (
                <View style={year}>
                  <Title size="small">{yearOf(key)}</Title>
                  <Divider />
                </View>
              )}
              <DayHeading title={title} />
            </>
          )}
        />
      ) : (
        <Message
          iconName="ui-search"
          title="O que você procura?"
          text="Digite um nome, um valor ou um dia. A busca começa pelos últimos 3 meses."
        />
      )}
    </ListScreen>
  );
}

const field = { marginHorizontal: 16, marginTop: 8 };
/**
 * The negative margin pulls the day's heading closer to the line under the year.
 */
const year = { gap: 8, marginTop: 20, marginBottom: -8 };
