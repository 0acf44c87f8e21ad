import { useEffect, useRef, useState } from 'react';
import { kit } from '@/core/ports';
import type { Option } from '@/design-system/components/choice/options';
import { run } from '../task/run';

export interface ChoiceList {
  name: string;
  label: string;
  /** Gives what fits the ids that are chosen from the lists before. */
  load(...chosen: string[]): Promise<Option[]>;
  /** What the customer is told when the list doesn't come, in place of the reason. */
  failure?: string;
  /** A single entry needs no choice. */
  choosesSingle?: boolean;
  /** The last list may be left open: then this is what no choice is called. */
  none?: string;
  /** Said when nothing is chosen. */
  missing?: string;
}

/** The first entry of every list takes a choice back. */
const NONE: Option = { id: '', label: 'Selecione' };

/**
 * Lists that depend on each other: a new choice brings the next list, and what was chosen further down goes. They begin with
 * the `initial` choices, as far as these are still offered.
 */
export function useDependentChoices(lists: ChoiceList[], initial: string[] = []) {
  const [state, setState] = useState({ options: [] as Option[][], chosen: [] as string[] });

  /** A list that doesn't come leaves everything as it was. */
  async function load(before: Option[][], chosen: string[], [wanted, ...further]: string[] = []): Promise<void> {
    const { failure, ...list } = lists[before.length];
    const loaded = await run(() => list.load(...chosen), failure ? () => kit().KovAlert.alert(failure) : undefined);
    if (!loaded) return;
    const options = [...before, [{ ...NONE, label: list.none ?? NONE.label }, ...loaded]];
    const found = list.choosesSingle && loaded.length === 1 ? loaded[0] : loaded.find(({ id }) => id === wanted);
    const isLast = options.length === lists.length;
    setState({ options, chosen: found && isLast ? [...chosen, found.id] : chosen });
    if (found && !isLast) await load(options, [...chosen, found.id], further);
  }

  async function choose(place: number, id: string) {
    const chosen = [...state.chosen.slice(0, place), id];
    if (id && place + 1 < lists.length) await load(state.options.slice(0, place + 1), chosen);
    else setState({ options: state.options.slice(0, place + 1), chosen: id ? chosen : chosen.slice(0, place) });
  }

  const begin = () => void load([], [], initial);
  const first = useRef(begin);
  useEffect(() => first.current(), []);

  return { ...state, choose, begin };
}
