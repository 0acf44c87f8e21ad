import { type ReactNode, useMemo, useReducer, useRef, useState } from 'react';
import { filterSections, type OptionSection, type ShownSection, toSections } from './option-sections';

export interface OptionSearchHandle {
  /**
   * Replaces the sections. Without an argument, those of the field are restored. The whole list is visible until the next search.
   */
  getOptionsList(sections?: OptionSection[] | null, done?: () => void): void;
  /** With `report` false, `onChangeSearchText` isn't called. */
  performSearch(text: string, report?: boolean): void;
  setState(state: { listFooterComponent?: ReactNode }): void;
  state: { searchText: string; listFooterComponent?: ReactNode };
}

/** State of an option list's search screen. It belongs to the field, because new options can arrive while the screen is open. */
export function useOptionSearch(options: OptionSection[], onChangeSearchText?: (text: string) => void) {
  const [, draw] = useReducer((count: number) => count + 1, 0);
  const report = useRef(onChangeSearchText);
  report.current = onChangeSearchText;
  const [search] = useState(() => {
    const state: OptionSearchHandle['state'] = { searchText: '' };
    const list: { term: string; sections?: ShownSection[] } = { term: '' };
    const handle: OptionSearchHandle = {
      state,
      setState(change) {
        Object.assign(state, change);
        draw();
      },
      getOptionsList(sections, done) {
        list.sections = sections ? toSections(sections) : undefined;
        list.term = '';
        draw();
        done?.();
      },
      performSearch(text, reports = true) {
        if (reports) report.current?.(text);
        state.searchText = text;
        list.term = text;
        draw();
      },
    };
    return { handle, list };
  });

  const { term, sections } = search.list;
  const own = useMemo(() => toSections(options), [options]);
  const all = sections ?? own;
  return { handle: search.handle, sections: useMemo(() => filterSections(all, term), [all, term]) };
}
