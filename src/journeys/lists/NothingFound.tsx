import { type ReactNode, useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { Message } from '../pages/Message';

interface Props {
  title?: string;
  picture?: ReactNode;
  term: string;
  /** Name of the active filter. */
  filter?: string;
  onClear(): void;
}

/** Shown if there are records, but none match the search or filter. */
export function NothingFound({ title = 'Nenhum resultado encontrado', picture, term, filter, onClear }: Props) {
  const text = term ? `Você buscou por "${term}"${filter ? ` em "${filter}"` : ''}.` : `Você filtrou por "${filter}".`;
  const action = { label: term ? 'Limpar busca' : 'Limpar filtro', onPress: onClear };
  useEffect(() => AccessibilityInfo.announceForAccessibility(title), [title]); // since the customer is still in the search field
  return <Message iconName="ui-search" picture={picture} title={title} text={text} action={action} />;
}
