/*
 * Shows the receiver's home screen: the current covenant, links to charges and contacts, and a
 * summary of recent receipts. The covenant query decides what appears: an empty answer replaces
 * the whole screen with NotRegistered, and otherwise Loaded wraps the content. LatestReceived sits
 * inside that content and has a query of its own, so the links above it don't depend on the
 * receipts being loaded.
 */
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { useReais } from '@/journeys/amounts/amounts';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { KOV_PAY_TITLE } from '../shared/codes';
import type { ListParams } from './charges/filters';
import { CovenantLine } from './covenant/CovenantLine';
import { useCovenants } from './covenant/current';
import { NotRegistered } from './covenant/NotRegistered';
import { ReceivedRow } from './received/ReceivedRow';
import { loadReceived } from './received/received';
import { Page } from './shared/Page';
import { totalsOf } from './shared/totals';
import { NEW_SOLICITATION } from './shared/words';

/**
 * DAYS is both the argument of the query and part of the card's title, so the two stay in step.
 * SHOWN limits the rows, not the totals.
 */
const [DAYS, SHOWN] = [30, 3];

function LatestReceived({ navigation }: { navigation: Navigation }) {
  const query = useAnswer(loadReceived, DAYS);
  const reais = useReais();
  return (
    <Loaded query={query} isPart>
      {(list) => {
        // Computed from the full list before it is cut: with 12 receipts the totals cover 12,
        // while three rows appear.
        const { received, coming } = totalsOf(list);
        return (
          <CardRows title={`Últimos ${DAYS} dias`}>
            <SimpleLine label="Total recebido" value={reais(received)} />
            {coming > 0 && <SimpleLine label="A receber" value={reais(coming)} />}
            {list.slice(0, SHOWN).map((received) => (
              <ReceivedRow key={received.numeroPagamentoSolicitacao} received={received} navigation={navigation} />
            ))}
            <NavigationLine label="Todos os recebimentos" onPress={() => navigation.navigate('ReceivedPayments')} />
          </CardRows>
        );
      }}
    </Loaded>
  );
}

/**
 * The label is also the React key and must be unique; the screen name would not do, since two
 * entries open MyReceiveHome. There, toExpire preselects the 'a_vencer' chip.
 */
const PLACES: { label: string; icon: string; screen: 'MyReceiveHome' | 'MyContactsHome'; params?: ListParams }[] = [
  { label: 'Minhas cobranças', icon: 'file-dollar', screen: 'MyReceiveHome' },
  { label: 'Cobranças a vencer', icon: 'calendar-dollar', screen: 'MyReceiveHome', params: { toExpire: true } },
  { label: 'Meus contatos', icon: 'ui-user', screen: 'MyContactsHome' },
];

/** First screen for people who receive payments. */
export default function CheckoutHome({ navigation }: ScreenProps) {
  const { query, current } = useCovenants();
  // Until there is data the length is undefined, not 0, so an unanswered query goes on to Loaded
  // below instead of being taken for a missing registration.
  if (query.data?.length === 0) return <NotRegistered navigation={navigation} />;
  return (
    <Page
      title={KOV_PAY_TITLE}
      next={current && { label: NEW_SOLICITATION, onPress: () => navigation.navigate('ChargeInitial') }}
    >
      <Loaded query={query}>
        {() => (
          <>
            <CovenantLine navigation={navigation} current={current} />
            <CardRows>
              {PLACES.map(({ label, icon, screen, params }) => (
                <NavigationLine
                  key={label}
                  label={label}
                  prefixIconProps={{ name: icon }}
                  onPress={() => navigation.navigate(screen, params)}
                />
              ))}
            </CardRows>
            <LatestReceived navigation={navigation} />
          </>
        )}
      </Loaded>
    </Page>
  );
}
