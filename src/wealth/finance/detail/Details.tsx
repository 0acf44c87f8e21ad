import { useEffect, useRef } from 'react';
import { useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useBack } from '@/journeys/flow/useBack';
import { Loaded } from '@/journeys/pages/Loaded';
import { openReceipt } from '@/journeys/receipt/openReceipt';
import { recategorize } from '../categories/recategorize';
import { backToList } from '../divisions/ways';
import { type EntryKey, inRequest } from '../entries/entry';
import { type FinanceProps, leave } from '../shared/leave';
import { remove } from './actions';
import { EntryFacts } from './EntryFacts';
import { fetchEventReceipt, loadDetail } from './operations';

interface Params {
  event: EntryKey;
  /** The customer comes from the list of the entry's parts. */
  fromDivisions?: boolean;
  /** Another area has opened this to choose the entry's subcategory. `callback` tells it that the customer has finished. */
  fromCategoryEvent?: boolean;
  callback?(): void;
}

/** One entry, and everything that the customer can change about it. */
export default function Details({ navigation, route }: FinanceProps<Params>) {
  const { event, fromDivisions, fromCategoryEvent, callback } = route.params as Params;
  const query = useAnswer(loadDetail, event);
  const entry = query.data;
  const goBack = () => (fromCategoryEvent && callback ? callback() : leave(navigation));
  useBack(goBack);

  const isToAsk = useRef(fromCategoryEvent);
  useEffect(() => {
    if (!entry || !isToAsk.current) return;
    isToAsk.current = false;
    void recategorize(entry);
  }, [entry]);

  const receipt = () => fetchEventReceipt(inRequest(event));
  const buttons = [
    isYes(entry?.indicadorExibicaoComprovante) && (
      <Button key="receipt" label="VER COMPROVANTE" onPress={() => void openReceipt(receipt, navigation)} />
    ),
    entry?.indicadorTransacaoInclusao === 'M' && (
      <Button
        key="remove"
        label="EXCLUIR LANÇAMENTO"
        kind="transparent"
        // This also deletes its parts, from which the customer may have come.
        onPress={() => void remove(entry, () => backToList(navigation))}
      />
    ),
  ].filter(Boolean);

  return (
    <ScreenContainer header="Detalhes do lançamento" footer={buttons}>
      <Loaded shape="amount" query={query}>
        {(loaded) => <EntryFacts entry={loaded} navigation={navigation} fromDivisions={fromDivisions} />}
      </Loaded>
    </ScreenContainer>
  );
}
