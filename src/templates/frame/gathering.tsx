// How the values on a screen reach the action of its button.
import { createContext, type ReactNode, useContext, useEffect, useId, useRef, useState } from 'react';
import { useFormField, useOwnForm } from '@/design-system/form';
import { type Entries, usePerformer } from '../actions/screen';
import type { Action, Params } from '../description/configuration';
import { formatFormParameters } from './parameters';

interface Gathered {
  values: Params;
  once?: Params;
}
type Rule = (gathered: Gathered) => Gathered;

const createGathering = () => ({
  rules: new Set<{ current: Rule }>(),
  /** Of the parts of the screen that are still being drawn. */
  unfinished: 0,
  /** A press that came meanwhile. */
  waitingPress: undefined as (() => void) | undefined,
});

const Gathering = createContext(createGathering());

export function GatheringProvider({ children }: { children: ReactNode }) {
  const [gathering] = useState(createGathering);
  return <Gathering value={gathering}>{children}</Gathering>;
}

/** Lets a template add to what the fields hold, or write it as the server wants it. */
export function useManipulateParams(rule: Rule) {
  const { rules } = useContext(Gathering);
  const latest = useRef(rule);
  useEffect(() => {
    latest.current = rule;
  });
  useEffect(() => {
    rules.add(latest);
    return () => void rules.delete(latest);
  }, [rules]);
}

/** While fields are still being drawn, a press on the screen's button waits for them. */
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

/** Keeps the screen from being submitted while a field that it needs has yet to come from the bank. */
export function WaitsForFields() {
  useFormField(useId(), { getValue: () => undefined, validate: () => 'Aguarde a tela carregar.' });
  return null;
}

/** For a button inside the frame: checks the screen's fields, and performs the action with their values. False: refused. */
export function useSubmit() {
  const form = useOwnForm({});
  const gathering = useContext(Gathering);
  const performer = usePerformer();
  return function submit(action: Action | undefined, { values: added, signedAs }: Entries = {}): boolean {
    gathering.waitingPress = gathering.unfinished > 0 ? () => submit(action, { values: added, signedAs }) : undefined;
    const fields = !gathering.waitingPress && form.submit();
    if (!fields) return false;
    const { values, once } = [...gathering.rules].reduce<Gathered>((gathered, rule) => rule.current(gathered), {
      values: fields,
    });
    // With something filled in the customer waits on this screen, where the server's refusal can be put right.
    const style = Object.keys(fields).length > 0 && { loadingStyle: 'overlay' };
    void performer.executeAction(
      { ...action, params: { ...style, ...action?.params } },
      { values: formatFormParameters({ ...values, ...added }), once: once && formatFormParameters(once), signedAs },
    );
    return true;
  };
}
