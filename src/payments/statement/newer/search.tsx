import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { awaitReply } from '@/journeys/flow/reply';
import type { Search } from '@/journeys/lists/useFound';
import type { AccountEntry } from '../record/entry';

/** Searches the entries that have been loaded. */
export const search: Search<AccountEntry> = {
  placeholder: 'Buscar nome ou valor',
  textsOf: ({ title, note }) => [title, note],
  figuresOf({ cents, day }) {
    const amount = Money.format(Money.abs(cents));
    return [amount, amount.replaceAll('.', ''), day.slice(0, 5)];
  },
};

interface Props {
  term: string;
  navigation: Navigation;
  /** For what is older than the bank searches. */
  onMonths(): void;
}

/** Continues with the bank's own search for the same text. */
export const SearchFurther = ({ term, navigation, onMonths }: Props) => (
  <LinkNavigation
    label="Buscar em outros meses"
    iconName="ui-search"
    style={centred}
    onPress={() => navigation.navigate('StatementAdvancedSearch', { text: term, months: awaitReply<void>(onMonths) })}
  />
);

const centred = { alignSelf: 'center', marginTop: 8 } as const;
