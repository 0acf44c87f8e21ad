/*
 * Lists the customer's charges by month, with search, a button for new ones and a menu that leads
 * to the archived ones. Records come from PixChargeStore, and `belongs` decides which are visible.
 * The archiving mode swaps opening a row for a button that archives it. Once the bank has agreed,
 * the record in the store is flagged, which takes it out of the normal view but not out of search
 * results.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { choose } from '@/journeys/asking/choose';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { useRecords } from '@/journeys/lists/records';
import type { PixChargeRecord } from '../operations';
import { onArchiveTransaction } from './archive';
import { ChargeRow } from './ChargeRow';
import { chargeListProps, isArchived, PixChargeStore } from './records';

/** Archived charges only appear in searches. */
const belongs = (charge: PixChargeRecord, isSearching: boolean) => isSearching || !isArchived(charge);

/** The charges that the customer has issued. */
export default function PixTransactionsRequest({ navigation, route }: ScreenProps<{ firstDateToSearch?: string }>) {
  // The optional date becomes the key of the store, which then starts at that day and leaves out
  // newer charges.
  const list = useRecords(PixChargeStore, route.params.firstDateToSearch);
  const [editable, setEditable] = useState(false);

  async function showArchivedOptions() {
    const options = [{ label: 'Mostrar arquivadas', iconName: 'arrow-forward', value: true }];
    // The menu has a single entry whose value is true, so leaving it without a choice must not
    // navigate.
    if (await choose({ title: 'Cobranças', options })) navigation.navigate('PixArchivedTransactionsRequest');
  }
  // Offered only for charges that aren't archived yet, as a search during this mode can also bring
  // up archived ones.
  const archiving = (charge: PixChargeRecord) => ({
    label: 'Arquivar',
    icon: 'archive',
    // The mode ends after one archived charge. If the customer declines or the request fails, it
    // stays on.
    onPress: () => void onArchiveTransaction(charge).then((isDone) => isDone && setEditable(false)),
  });

  const more = {
    iconProps: { name: 'navigation-show-more-vertical' },
    accessibilityLabel: 'Mais opções',
    onPress: showArchivedOptions,
  };
  return (
    <ListScreen
      header={<NavbarHeader title="Cobranças" rightIconButtons={more} />}
      footer={<Button label="Nova cobrança" onPress={() => navigation.navigate('PixQRCodeGenerate')} />}
    >
      <RecordList
        {...chargeListProps}
        list={list}
        belongs={belongs}
        action={{ label: editable ? 'Cancelar' : 'Arquivar', debounceTime: 0, onPress: () => setEditable(!editable) }}
        empty={{
          iconName: 'qr-code-solid',
          title: 'Nenhuma cobrança recente',
          text: 'Crie uma e mostre o QR Code a quem vai pagar.',
        }}
        renderRow={(charge) => (
          <ChargeRow
            charge={charge}
            navigation={navigation}
            action={editable && !isArchived(charge) ? archiving(charge) : undefined}
          />
        )}
      />
    </ListScreen>
  );
}
