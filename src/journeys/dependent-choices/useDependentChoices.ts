import { useEffect, useEffectEvent, useState } from 'react';
import { useAskedOnce } from '@/core/query';
import type { Option } from '@/design-system/components/choice/options';
import { run } from '../task/run';

export interface ChoiceList {
  name: string;
  label: string;
  /** Loads the options. Its arguments are the ids chosen from the previous lists. */
  load(...chosen: string[]): Promise<Option[]>;
  /** Shown if the list can't be loaded, instead of the actual reason. */
  failure?: string;
  /** A single option is selected automatically. */
  choosesSingle?: boolean;
  /** Makes the last list optional. This is the label for no choice. */
  none?: string;
  /** For the last list: the bank may have nothing to choose from. Then there is no field. */
  mayBeEmpty?: boolean;
  /** Error text if nothing is chosen. */
  missing?: string;
}

/** The first entry of every list, which removes a choice. */
const NONE: Option = { id: '', label: 'Selecione' };

/**
 * Manages lists in which the options of each depend on the choices before it. A new choice loads the next list and clears
 * everything after it. The `initial` choices are used as far as they still exist.
 */
export function useDependentChoices(lists: ChoiceList[], initial: string[] = []) {
  const [state, setState] = useState({ options: [] as Option[][], chosen: [] as string[] });

  async function show(
    loaded: Option[],
    before: Option[][],
    chosen: string[],
    [wanted, ...further]: string[] = [],
  ): Promise<void> {
    const list = lists[before.length];
    const options = [...before, [{ ...NONE, label: list.none ?? NONE.label }, ...loaded]];
    const found = list.choosesSingle && loaded.length === 1 ? loaded[0] : loaded.find(({ id }) => id === wanted);
    const isLast = options.length === lists.length;
    setState({ options, chosen: found && isLast ? [...chosen, found.id] : chosen });
    if (found && !isLast) await load(options, [...chosen, found.id], further);
  }

  /** If a list can't be loaded, nothing changes. */
  async function load(before: Option[][], chosen: string[], further?: string[]) {
    const { failure, ...list } = lists[before.length];
    const loaded = await run(() => list.load(...chosen), { text: failure });
    if (loaded) await show(loaded, before, chosen, further);
  }

  async function choose(place: number, id: string) {
    const chosen = [...state.chosen.slice(0, place), id];
    if (id && place + 1 < lists.length) await load(state.options.slice(0, place + 1), chosen);
    else setState({ options: state.options.slice(0, place + 1), chosen: id ? chosen : chosen.slice(0, place) });
  }

  // Nobody has to choose anything before the first list, so it comes by itself, also once a lost connection is back.
  const { data: first, refetch } = useAskedOnce(() => lists[0].load());
  const begin = () => void run(() => refetch({ cancelRefetch: false, throwOnError: true }), { text: lists[0].failure });
  const showLoader = useEffectEvent(begin);
  useEffect(() => showLoader(), []);
  const showFirst = useEffectEvent((loaded: Option[]) => void show(loaded, [], [], initial));
  useEffect(() => {
    if (first) showFirst(first);
  }, [first]);

  return { ...state, choose, begin };
}
