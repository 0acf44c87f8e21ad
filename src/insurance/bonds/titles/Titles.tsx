/*
 * Lists the customer's bonds below three ways to save more. `useTitles` merges two systems, so its
 * answer can hold data and an error at the same time. The rows are then still shown, followed by a
 * message that some may be missing, whose retry asks both systems again. Pressing a bond passes on
 * its number and its system, which the next screen needs to load it.
 */
import type { Navigation } from '@/core/navigation';
import { capitalizeFirst, Money } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useReais } from '@/journeys/amounts/amounts';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { CardRows } from '@/journeys/pages/CardRows';
import { failureMessage } from '@/journeys/pages/failure';
import { Message } from '@/journeys/pages/Message';
import { useTitles } from './queries';

/**
 * `as const` keeps the screen names as literal types for `navigate`. Whatever an entry holds
 * besides `screen` and `icon` is spread into the row as its props.
 */
const OFFERS = [
  { screen: 'CapPlansScreen', label: 'Tallir Mensal', description: 'Um pouco por mês', icon: 'coins' },
  { screen: 'CapValueScreen', label: 'Tallir Pagamento Único', description: 'Tudo de uma vez', icon: 'wallet' },
  { screen: 'ReapplicationScreen', label: 'Reaplicar', description: 'Novos títulos com o que já guardou', icon: 'rewards-gift' },
] as const;

/** The customer's bonds, and options to buy more. */
export function Titles({ navigation }: { navigation: Navigation }) {
  // The data stays undefined if one system failed and the other has no bonds, so the customer
  // isn't told that there are none.
  const query = useTitles();
  const reais = useReais();
  // The number is the key of a row, so it must differ across both systems. A balance of zero or a
  // missing one leaves the amount out.
  return (
    <>
      <CardRows title="Guarde e concorra a prêmios">
        {OFFERS.map(({ screen, icon, ...words }) => (
          <NavigationLine key={screen} {...words} prefixIconProps={{ name: icon }} onPress={() => navigation.navigate(screen)} />
        ))}
      </CardRows>
      <LoadedRows
        query={query}
        what="seus títulos"
        title="Meus títulos"
        empty={{ iconName: 'coins', title: 'Você ainda não tem títulos', text: 'Os que você contratar aparecem aqui.' }}
      >
        {({ numeroProposta: proposal, nomePlano, textoSituacao, valorSaldo, system }) => (
          <NavigationLine
            key={proposal}
            label={capitalizeFirst(nomePlano)}
            description={`${proposal} · ${capitalizeFirst(textoSituacao)}`}
            value={valorSaldo ? reais(Money.cents(valorSaldo)) : undefined}
            onPress={() => navigation.navigate('CapTitleScreen', { proposal, system })}
          />
        )}
      </LoadedRows>
      {query.data && query.error && (
        <Message
          {...failureMessage({ error: query.error, isPart: true, title: 'Podem faltar títulos', onRetry: query.refetch })}
        />
      )}
    </>
  );
}
