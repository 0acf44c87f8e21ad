import { useState } from 'react';
import type { Box } from '@/design-system/box';
import { SearchField } from '@/design-system/components/field/SearchField';
import { type Held, useHandle } from '../held';

export interface KovSearchBarProps extends Box, Held<{ searchTextChanged(text: string): void }> {
  /** Called at each change of the text, and with "" when the customer cancels. */
  performSearch(text: string): void;
  placeholder?: string;
  /** Not used any more: the colours come from the theme. */
  placeholderTextColor?: string;
  selectionColor?: string;
}

/** A search field above a list. The screen filters the list. */
export function KovSearchBar({ performSearch, placeholder, ...props }: KovSearchBarProps) {
  const [text, setText] = useState('');
  function search(searched = '') {
    setText(searched);
    performSearch(searched);
  }
  useHandle(props, { searchTextChanged: search });
  return (
    <SearchField
      testID={props.testID}
      accessibilityLabel={props.accessibilityLabel}
      accessibilityHint={props.accessibilityHint}
      placeholder={placeholder}
      value={text}
      onChangeText={search}
      style={props.style}
    />
  );
}
