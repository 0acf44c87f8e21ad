import { useRef } from 'react';
import type { View } from 'react-native';
import { type SelectionRules, useSelection } from '../../selection';
import { useField } from '../field/useField';
import type { GroupProps } from './options';

interface Choice extends SelectionRules {
  /** Without it the group keeps its own choice. */
  given?: Iterable<string> | null;
  onChoose(ids: Set<string>): void;
}

/** What all groups of options share: the choice, its place in the form and what is wrong with it. */
export function useChoice(props: Omit<GroupProps, 'borderless'>, { given, onChoose, ...rules }: Choice) {
  const { chosen, choose } = useSelection(given, rules);
  const ref = useRef<View>(null);
  const options = props.options ?? []; // servers send null
  const first = options.find(({ id }) => chosen.has(id)); // an unknown id is no choice
  const field = useField(props, { value: rules.multiple ? chosen : first?.id, isEmpty: !first, ref });
  return {
    ref,
    options,
    chosen,
    error: field.error,
    press(id: string) {
      onChoose(choose(id));
      field.change();
      field.leave();
    },
  };
}
