import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { sendStatementEvent } from '../events';
import { readEntry } from '../record/entry';
import { fetchAdvancedSearch, type SearchInput } from './operations';
import { COVERAGE, isSearchable, RESPONSE_MESSAGE_PERIOD, termsOf } from './terms';

async function find(input: SearchInput) {
  const {
    metadados,
    abrangencias,
    lancamentos = [],
  } = await fetchAdvancedSearch(input).finally(() =>
    sendStatementEvent('ADVANCED_SEARCH', 'SEARCH_ELEMENTS', JSON.stringify(input)),
  );
  const count = metadados.qtdRegistrosLocalizados;
  return {
    count,
    summary: count + (RESPONSE_MESSAGE_PERIOD[abrangencias?.at(-1) ?? input.abrangencia] ?? ' resultado(s)'),
    entries: lancamentos.map((wire, place) => readEntry(wire, String(place))).reverse(),
  };
}

const firstSearch = (text: string) => (isSearchable(text) ? { text, abrangencia: COVERAGE.THREE_MONTHS } : undefined);

/** The first search covers three months. Repeating it with the same text covers six. */
export function useAdvancedSearch(initialText: string) {
  const [text, setText] = useState(initialText);
  const [last, setLast] = useState(firstSearch(initialText));
  const input = last && { abrangencia: last.abrangencia, ...termsOf(last.text) };
  const query = useAnswer(find, input ?? null);
  const mayWiden = last?.text === text && last.abrangencia === COVERAGE.THREE_MONTHS && query.data !== undefined;

  function change(typed: string) {
    setText(typed);
    if (typed === '') setLast(undefined);
  }
  function search() {
    const next = mayWiden ? { text, abrangencia: COVERAGE.SIX_MONTHS } : firstSearch(text);
    if (!next) return;
    if (query.error && last?.text === text) void query.refetch();
    else setLast(next);
  }
  return { text, change, search, mayWiden, query, hasSearched: last !== undefined };
}
