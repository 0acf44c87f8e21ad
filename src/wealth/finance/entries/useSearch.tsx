import { useEffect, useState } from 'react';
import { SearchField } from '@/design-system/components/field/SearchField';

const PAUSE = 350;

interface Props {
  placeholder: string;
  accessibilityLabel?: string;
  onSearch(term: string): void;
}

/** Only this field renders at each key press. The search starts when the customer pauses. */
function EntrySearch({ onSearch, ...field }: Props) {
  const [text, setText] = useState('');
  const term = text.trim();
  useEffect(() => {
    const timer = setTimeout(() => onSearch(term), term ? PAUSE : 0);
    return () => clearTimeout(timer);
  }, [term, onSearch]);
  return <SearchField {...field} value={text} onChangeText={setText} />;
}

/** Returns a search field and the text to search for. */
export function useSearch(placeholder = 'Pesquisar', accessibilityLabel?: string) {
  const [term, setTerm] = useState('');
  return { term, field: <EntrySearch placeholder={placeholder} accessibilityLabel={accessibilityLabel} onSearch={setTerm} /> };
}
