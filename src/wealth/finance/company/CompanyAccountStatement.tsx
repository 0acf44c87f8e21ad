/*
 * Shows the company account's entries for the chosen period, under a header with the balance and
 * the scheduled entries. `Statement` loads the statement information and feeds the list, while
 * `Balances` draws the header and opens the scheduled entries. Those are handed over as navigation
 * params, so the next screen shows what was loaded here and makes no request of its own.
 */
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Caption } from '@/design-system/components/text/Caption';
import { tell } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { entriesOf, readOwnAccount } from '../accounts/account';
import { FinanceEntryList } from '../entries/FinanceEntryList';
import { FinanceScreen, type Scope } from '../frame/FinanceScreen';
import { datesOf, isCurrent } from '../period/period';
import type { FinanceProps } from '../shared/leave';
import { financeClick } from '../shared/tracking';
import { type FutureEventsParams, writeFuture } from './future-events';
import { fetchCompanyStatement, OTHER_INFORMATION, type StatementInfo } from './operations';

/** The entries of the company's account in use, with its balance and scheduled entries above them. */
export default function CompanyAccountStatement(screen: FinanceProps) {
  return (
    <FinanceScreen {...screen} title="Extrato da empresa" view="EXTRATO_MULTIBANCO" periods={{}} hides={{ banks: true }}>
      {(scope) => <Statement {...scope} {...screen} />}
    </FinanceScreen>
  );
}

function Statement({ period, allBanks, navigation }: Scope & FinanceProps) {
  const query = useAnswer(fetchCompanyStatement, datesOf(period));
  const { branch, number } = KovUser.numbers;
  // `Number` drops leading zeros, so a branch "0012" becomes 12.
  const account = readOwnAccount({ dependenciaOrigem: Number(branch), numeroContratoOrigem: Number(number) });
  // Empty while the answer is loading or has no such values, and then the link in the footer stays
  // away.
  const others = query.data?.outrosValores?.filter(({ tipo }) => tipo === OTHER_INFORMATION) ?? [];
  // Puts one value on each line, such as the label, a colon and the amount in reais.
  const tellOthers = () =>
    tell({
      title: 'Outras informações',
      text: others.map(({ texto, valor }) => `${texto}: ${inReais(valor)}`).join('\n'),
    });
  // The entries come from the list, separately from the header's query. If the bank sends a status
  // text, it takes the place of the balances.
  return (
    <FinanceEntryList
      period={period}
      {...entriesOf(account, allBanks)}
      navigation={navigation}
      header={
        <Loaded query={query} isPart>
          {(info) =>
            info.textoSituacao ? (
              <Note>{info.textoSituacao}</Note>
            ) : (
              <Balances info={info} hasFootnote={!isCurrent(period)} navigation={navigation} />
            )
          }
        </Loaded>
      }
      footer={others.length > 0 && <LinkNavigation label="Outras informações" onPress={tellOthers} />}
    />
  );
}

function Balances({
  info,
  hasFootnote,
  navigation,
}: Pick<FinanceProps, 'navigation'> & { info: StatementInfo; hasFootnote: boolean }) {
  // The balances are today's even if another period is chosen. The asterisk on both labels then
  // points to the caption below the card.
  const mark = hasFootnote ? '*' : '';
  // The bank may leave out the scheduled entries. The defaults then give an empty list and a total
  // of zero, so the line still shows an amount and the next screen its empty state.
  const params: FutureEventsParams = {
    futureEvents: info.lancamentosFuturos ?? [],
    balanceFutureEvents: { value: info.valorTotalLancamentoFuturo ?? 0, nature: info.codigoNaturezaContabilFuturo ?? 'D' },
  };

  function openFutureEvents() {
    financeClick('EXTRATO_PJ||VER_LANCAMENTOS_FUTUROS');
    navigation.navigate('FutureEventsPJ', params);
  }

  // The total is written by the same function as on the next screen and from the same params, so
  // both show the same text.
  return (
    <>
      <CardRows>
        <SimpleLine label={`Saldo em conta${mark}`} value={inReais(info.valorSaldo)} />
        <NavigationLine
          label={`Lançamentos futuros${mark}`}
          value={writeFuture(params.balanceFutureEvents)}
          onPress={openFutureEvents}
        />
      </CardRows>
      {hasFootnote && (
        <Caption size="small" soft>
          *Valores de hoje, não do período escolhido.
        </Caption>
      )}
    </>
  );
}
