// Collects the values of a screen for the action of its button.
import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { showToast } from '@/design-system/components/overlay/showToast';
import { useOwnForm } from '@/design-system/form';
import { type Entries, usePerformer } from '../actions/screen';
import type { Action, Params } from '../description/configuration';
import { formatFormParameters } from './parameters';

interface Gathered {
  values: Params;
  once?: Params;
}
type Rule = (gathered: Gathered) => Gathered;

interface Needed {
  name: string;
  /** What the customer reads if it is missing. */
  why: string;
}

const createGathering = () => ({
  rules: new Set<{ current: Rule }>(),
  chosen: new Set<{ current: Params }>(),
  needed: new Set<{ current: Needed }>(),
  /** Number of parts of the screen that are still being drawn. */
  unfinished: 0,
  /** A press that came before everything was drawn. */
  waitingPress: undefined as (() => void) | undefined,
});

const Gathering = createContext(createGathering());

export function GatheringProvider({ children }: { children: ReactNode }) {
  const [gathering] = useState(createGathering);
  return <Gathering value={gathering}>{children}</Gathering>;
}

/** Keeps the latest value in the set until the component unmounts. */
function useLatestIn<T>(all: Set<{ current: T }>, value: T) {
  const latest = useRef(value);
  useEffect(() => {
    latest.current = value;
  });
  useEffect(() => {
    all.add(latest);
    return () => void all.delete(latest);
  }, [all]);
}

/** Lets a template convert the form's values for the server, or add files and secrets. */
export const useManipulateParams = (rule: Rule) => useLatestIn(useContext(Gathering).rules, rule);

/**
 * For what the customer chooses outside of a form, such as quantities. All buttons of the footer send it, even those that don't
 * submit the form.
 */
export const useChosenValues = (values: Params) => useLatestIn(useContext(Gathering).chosen, values);

/**
 * Without this value the screen sends nothing, whichever button is pressed. Use it for choices that are loaded by the app, because
 * the server's buttons are there before them.
 */
export const useNeededValue = (name: string, why: string) => useLatestIn(useContext(Gathering).needed, { name, why });

const valuesIn = (chosen: Set<{ current: Params }>): Params => Object.assign({}, ...[...chosen].map(({ current }) => current));

/** Actions that only show something or lead away, so they need no values. */
const SENDS_NOTHING = ['back', 'callback', 'reset', 'open', 'openBottomSheet'];

/** Runs the action of a button with the screen's values. Returns false if a necessary one is missing. */
function useSend() {
  const { needed } = useContext(Gathering);
  const performer = usePerformer();
  return (action: Action | undefined, { values = {}, ...entries }: Entries): boolean => {
    const missing = [...needed].find(({ current: { name } }) => (values[name] ?? '') === '');
    if (missing && (entries.isSigned || !SENDS_NOTHING.includes(action?.name ?? ''))) {
      showToast({ message: missing.current.why, position: 'top' });
      return false;
    }
    void performer.executeAction(action, { ...entries, values: formatFormParameters(values) });
    return true;
  };
}

/** For a button that doesn't submit the form. */
export function useSendChosen() {
  const { chosen } = useContext(Gathering);
  const send = useSend();
  return (action: Action | undefined, { values, ...entries }: Entries) =>
    send(action, { ...entries, values: { ...valuesIn(chosen), ...values } });
}

/** While fields are still being drawn, a press on the screen's button is postponed. */
export function useUnfinished(isUnfinished: boolean) {
  const gathering = useContext(Gathering);
  useEffect(() => {
    if (isUnfinished) gathering.unfinished += 1;
    else setTimeout(() => gathering.waitingPress?.());
    return () => {
      if (isUnfinished) gathering.unfinished -= 1;
    };
  }, [gathering, isUnfinished]);
}

/**
 * For a button inside the frame. It validates the screen's fields, and runs the action with their values. Returns false if a
 * field is invalid.
 */
export function useSubmit() {
  const form = useOwnForm({});
  const gathering = useContext(Gathering);
  const send = useSend();
  return function submit(action: Action | undefined, { values: added, ...pressed }: Entries = {}): boolean {
    gathering.waitingPress = gathering.unfinished > 0 ? () => submit(action, { values: added, ...pressed }) : undefined;
    const fields = !gathering.waitingPress && form.submit();
    if (!fields) return false;
    const { values, once } = [...gathering.rules].reduce<Gathered>((gathered, rule) => rule.current(gathered), {
      values: { ...fields, ...valuesIn(gathering.chosen) },
    });
    // If the customer has filled in something, the screen stays open while the request runs. After a refusal, the entries can be
    // corrected.
    const style = Object.keys(fields).length > 0 && { loadingStyle: 'overlay' };
    return send(
      { ...action, params: { ...style, ...action?.params } },
      { values: { ...values, ...added }, once: once && formatFormParameters(once), ...pressed },
    );
  };
}
