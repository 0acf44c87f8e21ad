/*
 * Shows the customer's points in two tabs, one for spending and one for earning. The balance is
 * queried once at the top and used twice: for the amount on display, and to limit the purchases
 * that can be swapped for points. Both tabs use the same coupon list, with a different title and
 * campaign type.
 */
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { EntryList } from '@/journeys/entries';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { Tabs } from '@/journeys/pages/Tabs';
import { couponRow } from '../coupons/cards';
import { ListarCuponsDaCampanha, TipoCampanhas } from '../coupons/operations';
import { OfferRow } from '../shared/OfferRow';
import { usePoints, writePts } from './balance';
import { Refundables } from './Refundables';
import { pointUses } from './uses';

/** The customer's points, and ways to use and to get them. */
export default function PointsScreen({ navigation }: ScreenProps) {
  const points = usePoints();
  const { usePontos, ganhePontos } = TipoCampanhas;
  // The purchases are left out as long as there is no balance, and also when it is 0, since 0 is
  // falsy. The coupons below them don't depend on the balance and can appear before it.
  const spending = (
    <TabPage>
      <Loaded shape="amount" query={points} what="seus pontos">
        {(balance) => <AmountHead amount={writePts(balance)} text="Pontos disponíveis" />}
      </Loaded>
      <EntryList entries={pointUses} navigation={navigation} />
      {points.data ? <Refundables points={points.data} /> : null}
      <CampaignCoupons title="Pague com pontos" kind={usePontos} navigation={navigation} />
    </TabPage>
  );
  const earning = (
    <TabPage>
      <CampaignCoupons title="Ganhe mais pontos" kind={ganhePontos} navigation={navigation} />
    </TabPage>
  );
  return (
    <ListScreen header="Pontos Pontara">
      <Tabs
        tabs={[
          { title: 'Usar', content: spending },
          { title: 'Ganhar', content: earning },
        ]}
      />
    </ListScreen>
  );
}

interface Props {
  title: string;
  /** One of the values of `TipoCampanhas`. */
  kind: number;
  navigation: Navigation;
}

function CampaignCoupons({ title, kind, navigation }: Props) {
  // The campaign type is part of the query's input, so each tab gets its own answer: one list can
  // be empty while the other has coupons.
  const query = useAnswer(ListarCuponsDaCampanha, { codigoTipoCampanha: kind });
  return (
    <LoadedRows
      query={query}
      title={title}
      empty={{ iconName: 'rewards-gift', title: 'Nenhuma campanha agora', text: 'Volte em alguns dias.' }}
    >
      {(coupon) => <OfferRow key={coupon.id} offer={couponRow(coupon)} navigation={navigation} />}
    </LoadedRows>
  );
}
