/*
 * Shows an account's transfers in two tabs, recent and scheduled, each with its own list of
 * records. The lists are loaded here and handed to a common tab builder, so switching tabs changes
 * only what is visible. A row opens the receipt, and the button in the footer starts a transfer
 * through beginTransfer, which sends a phone that isn't enabled to be enabled first.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { RecordList } from '@/journeys/lists/RecordList';
import { useRecords } from '@/journeys/lists/records';
import { Tabs } from '@/journeys/pages/Tabs';
import { AbroadList } from '../../frame/AbroadScreen';
import { failureText } from '../../frame/failures';
import { useConta, useRotulos } from '../../frame/store';
import { beginTransfer } from '../beginTransfer';
import { itemOf } from './items';
import { transferRecords } from './records';
import { TransferRow } from './TransferRow';
import { usePaced } from './usePaced';

/** The account's past and scheduled transfers. With `isPlanned` it first shows the scheduled ones. */
export default function TransferenciasTimeLine({ navigation, route }: ScreenProps<{ isPlanned?: boolean }>) {
  // The parameter sets just the first tab; later changes come from the customer. 1 is the position
  // of the scheduled list in `tabs` below, so the order there matters.
  const [tabShown, showTab] = useState(route.params?.isPlanned ? 1 : 0);
  const rotulos = useRotulos();
  const conta = useConta();
  const { siglaAgencia, numeroConta } = conta;
  // Load both lists, so that the other tab is ready when the customer opens it.
  const recent = usePaced(useRecords(transferRecords, { siglaAgencia, numeroConta, kind: 'recente' }));
  const planned = usePaced(useRecords(transferRecords, { siglaAgencia, numeroConta, kind: 'futura' }));

  // Builds both tabs alike, apart from title, list and empty text. The row gets the item from
  // itemOf, while the receipt gets the transfer as it was loaded, without the added icon and text.
  const tab = (title: string, list: typeof recent, nothing: string) => ({
    title,
    content: (
      <RecordList
        list={list}
        empty={{ iconName: 'data-transfer', title: nothing, text: rotulos.semTransferenciasTexto }}
        more={{ label: rotulos.carregarMais, failed: rotulos.naoCarregou }}
        why={failureText}
        renderRow={(transferencia) => (
          <TransferRow
            transfer={itemOf(transferencia, rotulos)}
            onPress={() => navigation.navigate('ReciboTransferencia', { transferencia })}
          />
        )}
      />
    ),
  });

  return (
    <AbroadList
      title={rotulos.transferencias}
      footer={<Button label={rotulos.novaTransferencia} onPress={() => beginTransfer(conta, navigation)} />}
    >
      <Tabs
        index={tabShown}
        onChange={showTab}
        tabs={[
          tab(rotulos.recentes, recent, rotulos.semTransferencias),
          tab(rotulos.futuras, planned, rotulos.semTransferenciasFuturas),
        ]}
      />
    </AbroadList>
  );
}
