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

const Rules = createContext(new Set<{ current: Rule }>());

export function GatheringProvider({ children }: { children: ReactNode }) {
  const [rules] = useState(() => new Set<{ current: Rule }>());
  return <Rules value={rules}>{children}</Rules>;
}

/** Lets a template add to what the fields hold, or write it as the server wants it. */
export function useManipulateParams(rule: Rule) {
  const rules = useContext(Rules);
  const latest = useRef(rule);
  useEffect(() => {
    latest.current = rule;
  });
  useEffect(() => {
    rules.add(latest);
    return () => void rules.delete(latest);
  }, [rules]);
}

/** Keeps the screen from being submitted while some of its fields are yet to come. */
export function WaitsForFields() {
  useFormField(useId(), { getValue: () => undefined, validate: () => 'Aguarde a tela carregar.' });
  return null;
}

/** For a button inside the frame: checks the screen's fields, and performs the action with their values. */
export function useSubmit() {
  const form = useOwnForm({});
  const rules = useContext(Rules);
  const performer = usePerformer();
  return (action: Action | undefined, { values: added, signedAs }: Entries = {}) => {
    const fields = form.submit();
    if (!fields) return;
    const { values, once } = [...rules].reduce<Gathered>((gathered, rule) => rule.current(gathered), { values: fields });
    // With something filled in the customer waits on this screen, where the server's refusal can be put right.
    const style = Object.keys(fields).length > 0 && { loadingStyle: 'overlay' };
    void performer.executeAction(
      { ...action, params: { ...style, ...action?.params } },
      { values: formatFormParameters({ ...values, ...added }), once: once && formatFormParameters(once), signedAs },
    );
  };
}
