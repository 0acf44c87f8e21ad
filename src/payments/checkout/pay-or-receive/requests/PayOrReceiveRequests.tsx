/*
 * Lists the customer's requests by month and leads to their details or to a new one. Active
 * requests can be swiped to archive them, which `shelve` does in the shared records. An archived
 * one then stays as a paler row if it has payments and archived requests are shown. Otherwise
 * `isListed` leaves it out.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { Caption } from '@/design-system/components/text/Caption';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { useRecords } from '@/journeys/lists/records';
import { SwipeRow, type SwipeRowHandle } from '@/ui-kit/list/SwipeRow';
import { beginRequest } from '../asking/entry';
import type { PaymentRequest } from './operations';
import { byItsMonth, isListed, type ListedRequest, requestRecords, shelve } from './records';
import { paymentsLabel, valueText } from './request';

/**
 * Both how far the row slides and how wide the button behind it is, so that the button is
 * uncovered exactly.
 */
const SHELVE_WIDTH = 90;

export default function PayOrReceiveRequests({ navigation }: ScreenProps) {
  const list = useRecords(requestRecords);
  const [showShelvedItems, setShowShelved] = useState(true);
  // Asks `isListed` as if archived requests were shown, or the toggle would vanish once they are
  // hidden. An archived request without payments doesn't count, because the toggle couldn't reveal
  // it.
  const hasShelved = list.records?.some((request) => !request.ativo && isListed(request, true));
  // Used above the list and also in its empty state. If all requests are archived and hidden, the
  // customer can still bring them back.
  const toggle = {
    label: showShelvedItems ? 'Ocultar arquivadas' : 'Mostrar arquivadas',
    debounceTime: 0,
    onPress: () => setShowShelved(!showShelvedItems),
  };
  return (
    <ListScreen
      header="Minhas solicitações"
      footer={<Button label="Nova solicitação" onPress={() => beginRequest(navigation)} />}
    >
      <RecordList<ListedRequest, never>
        list={list}
        grouping={byItsMonth}
        belongs={(request) => isListed(request, showShelvedItems)}
        action={hasShelved ? toggle : undefined}
        empty={{
          iconName: 'pagar-receber',
          title: 'Nenhuma solicitação ativa',
          text: 'Crie uma e envie o link a quem vai pagar.',
          action: hasShelved ? toggle : undefined,
        }}
        renderRow={(item) => <Row item={item} onPress={() => navigation.navigate('PayOrReceiveDetailItem', { item })} />}
      />
    </ListScreen>
  );
}

function Row({ item, onPress }: { item: PaymentRequest; onPress(): void }) {
  const styles = useStyles(RowStyles);
  // Stays null until `SwipeRow` passes its handle, hence the optional call in `archive`.
  const handle = useRef<SwipeRowHandle | null>(null);
  const line = (
    <NavigationLine
      chevron={false}
      label={item.nome}
      description={(item.ativo ? '' : 'Arquivada · ') + paymentsLabel(item.qtdPagamentos)}
      value={valueText(item)}
      prefixIconProps={{ name: item.ativo ? 'pagar-receber' : 'archive' }}
      onPress={onPress}
    />
  );
  // An archived request can't be archived again, so its row doesn't slide.
  if (!item.ativo) return <View style={styles.shelved}>{line}</View>;
  function archive() {
    // Closes the row before `shelve`, which may ask about unpaid slips. If the customer then keeps
    // the request, the row is already back in place.
    handle.current?.closeRow();
    void shelve(item);
  }
  return (
    <SwipeRow
      left={-SHELVE_WIDTH}
      onHandle={(given) => (handle.current = given)}
      hidden={
        <PressArea accessibilityLabel={`Arquivar ${item.nome}`} onPress={archive} style={styles.shelve}>
          <Caption>Arquivar</Caption>
        </PressArea>
      }
    >
      <View style={styles.front}>{line}</View>
    </SwipeRow>
  );
}

/**
 * `front` needs its own background, because it lies over the archive button and would let it show
 * through.
 */
const RowStyles = createStyles((tokens) => ({
  front: { backgroundColor: tokens.ColorBackgroundNeutralDefault },
  shelved: { opacity: 0.85 },
  shelve: {
    flex: 1,
    alignSelf: 'flex-end',
    width: SHELVE_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tokens.ColorBackgroundHighlightSoft,
  },
}));
