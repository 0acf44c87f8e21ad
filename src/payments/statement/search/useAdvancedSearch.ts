/*
 * Runs the customer's search at the bank and keeps the state of the search screen. The typed text
 * and the last search are kept apart, so typing alone asks nothing. Only a change of the last
 * search leads to another request and a report.
 */
import { useEffect, useState } from 'react';
import { useAnswer } from '@/core/query';
import { sendStatementEvent } from '../events';
import { readEntry } from '../record/entry';
import { fetchAdvancedSearch, type SearchInput } from './operations';
import { COVERAGE, isSearchable, RESPONSE_MESSAGE_PERIOD, termsOf } from './terms';

async function find(input: SearchInput) {
  const { metadados, lancamentos = [] } = await fetchAdvancedSearch(input);
  const count = metadados.qtdRegistrosLocalizados;
  return {
    count,
    summary: count + RESPONSE_MESSAGE_PERIOD[input.abrangencia],
    entries: lancamentos.map((wire, place) => readEntry(wire, String(place))).reverse(),
  };
}

interface Search {
  text: string;
  abrangencia: number;
}
const firstSearch = (text: string): Search | undefined =>
  isSearchable(text) ? { text, abrangencia: COVERAGE.THREE_MONTHS } : undefined;
const inputOf = ({ text, abrangencia }: Search): SearchInput => ({ abrangencia, ...termsOf(text) });

/** The first search covers three months. Repeating it with the same text covers six. */
export function useAdvancedSearch(initialText: string) {
  const [text, setText] = useState(initialText);
  const [last, setLast] = useState(firstSearch(initialText));
  const query = useAnswer(find, last ? inputOf(last) : null);
  // Undefined while an answer is pending or the text differs from the searched one, so neither can
  // widen the period.
  const covered = last?.text === text && query.data !== undefined ? last.abrangencia : undefined;
  const mayWiden = covered === COVERAGE.THREE_MONTHS;

  // Only searches by the customer count, not the reloads when they return to the screen.
  useEffect(() => {
    if (last) sendStatementEvent('ADVANCED_SEARCH', 'SEARCH_ELEMENTS', JSON.stringify(inputOf(last)));
  }, [last]);

  function change(typed: string) {
    setText(typed);
    if (typed === '') setLast(undefined);
  }
  function search() {
    const isRetry = query.error !== null && last?.text === text;
    if (isRetry) void query.refetch();
    const next = mayWiden ? { text, abrangencia: COVERAGE.SIX_MONTHS } : firstSearch(text);
    // A retry keeps the failed search's own period, which next would reset to three months. The
    // copy is a new object, so the effect reports the retry too.
    if (next) setLast(isRetry ? { ...last } : next);
  }
  return { text, change, search, mayWiden, isWidest: covered === COVERAGE.SIX_MONTHS, query, hasSearched: last !== undefined };
}
