import { useEffect } from 'react';
import { optional, useAskedOnce } from '@/core/query';
import { Money, OWN_BANK } from '@/core/text';
import type { Day } from '@/design-system/calendar';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useBack } from '@/journeys/flow/useBack';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { run } from '@/journeys/task/run';
import { KOV_ID, participants } from '../banks/institutions';
import { loadLinkedBanks } from '../banks/store';
import { centsOf, keyOf } from '../entries/entry';
import { entriesQuery, fetchEvents } from '../entries/operations';
import { isOfOwnBank } from '../entries/texts';
import { type FinanceProps, leave } from '../shared/leave';

interface Params {
  date: Day;
  /** In reais. */
  value: number;
  callback?(): void;
}

/** A payment that was just made should be among this many latest entries of the day. */
const NEWEST = 50;

/** Used if the list of banks can't be loaded. */
const ownBank = { code: Number(OWN_BANK.code), brand: KOV_ID };

async function findPayment({ date, value }: Params) {
  const linked = await optional(loadLinkedBanks('EXTRATO_MULTIBANCO'));
  const { listaLancamento = [] } = await fetchEvents({
    ...entriesQuery({ firstDay: date, lastDay: date }, [], NEWEST, { codigoNaturezaContabil: 'D' }),
    // Payments from the app are made at this bank, and the customer may have hidden it here.
    listaInstituicaoParticipante: participants(linked?.banks ?? [ownBank]),
  });
  const entry = listaLancamento.find(
    (each) => each.indicadorTransacaoInclusao !== 'M' && isOfOwnBank(each) && centsOf(each) === -Money.cents(value),
  );
  return entry ? keyOf(entry) : null;
}

/** Finds the entry of a payment that was just made, so that other areas can let the customer choose its subcategory. */
export default function CategoryEvent({ navigation, route }: FinanceProps<Params>) {
  const params = route.params as Params;
  const { callback } = params;
  const query = useAskedOnce(() => findPayment(params));
  const event = query.data;
  useBack(callback ?? (() => leave(navigation)));
  useEffect(() => {
    if (event) navigation.replace('Details', { event, fromCategoryEvent: true, callback });
  }, [event, navigation, callback]);

  return (
    <ScreenContainer header="Classificar pagamento">
      <Loaded query={{ ...query, data: event === null ? event : undefined }}>
        {() => (
          <Message
            iconName="ui-clock"
            title="Este pagamento ainda não chegou ao extrato"
            text="Assim que ele for efetivado, você pode classificá-lo em Minhas finanças."
            action={{ label: 'Procurar de novo', onPress: () => void run(() => query.refetch({ throwOnError: true })) }}
          />
        )}
      </Loaded>
    </ScreenContainer>
  );
}
