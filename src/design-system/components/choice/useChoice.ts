import { useRef } from 'react';
import type { View } from 'react-native';
import { hasSameIds, type SelectionRules, useSelection } from '../../selection';
import { useField } from '../field/useField';
import type { GroupProps } from './options';

interface Choice extends SelectionRules {
  /** Leave it out if the group should keep the choice itself. */
  given?: Iterable<string> | null;
  /** Called when the choice changes, and not if the chosen option is tapped again: screens then empty other fields. */
  onChoose(ids: Set<string>): void;
}

/** What all groups of options have in common: the choice, its place in the form and its error. */
export function useChoice(props: Omit<GroupProps, 'borderless'>, { given, onChoose, ...rules }: Choice) {
  const { chosen, choose } = useSelection(given, rules);
  const ref = useRef<View>(null);
  const options = props.options ?? []; // servers send null for an empty list
  const first = options.find(({ id }) => chosen.has(id)); // ids without an option don't count
  const field = useField(props, { value: rules.multiple ? chosen : first?.id, isEmpty: !first, ref });
  return {
    ref,
    options,
    chosen,
    error: field.error,
    press(id: string) {
      const next = choose(id);
      if (!hasSameIds(next, chosen)) {
        onChoose(next);
        field.change();
      }
      props.onPress?.(id);
      field.leave();
    },
  };
}
