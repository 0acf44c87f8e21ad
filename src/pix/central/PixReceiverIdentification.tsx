/*
 * Asks first how the recipient is identified, by key or by account, and then shows the fields for
 * it. Both ways end in the same `onPayment`, which passes the draft to `goOn` with the parameters
 * of this screen.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { Button } from '@/design-system/components/press/Button';
import { useTokens } from '@/design-system/theme';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { TabPage } from '@/journeys/pages/TabPage';
import type { PixDraft } from '../payment/draft';
import { goOn, type PayeeParams } from '../payment/payee/goOn';
import { KeyEntry } from '../payment/payee/KeyEntry';
import { AccountTab } from './AccountTab';

/**
 * The first entry is chosen at the start. The render below compares with 'manual', so that `id`
 * can't be changed here alone.
 */
const ways = [
  { id: 'key', label: 'Chave Pix' },
  { id: 'manual', label: 'Agência e conta' },
];

/** Lets the customer choose a type of key or account first, and then shows the matching fields. */
export default function PixReceiverIdentification({ navigation, route: { params = {} } }: ScreenProps<PayeeParams>) {
  const [way, setWay] = useState(ways[0].id);
  const { SizeSpaceRegular } = useTokens();
  // Both forms get these properties, so safe mode and the next step are the same for either.
  const found = { safeMode: params.safeMode, onPayment: (draft: PixDraft) => goOn(draft, navigation, params) };
  // `AccountTab` brings its own page and button, while `KeyEntry` has to be wrapped here for its
  // submit button.
  return (
    <ListScreen header="Transferir">
      <View style={{ paddingHorizontal: SizeSpaceRegular, paddingTop: SizeSpaceRegular }}>
        <SelectButtons
          label="Identificar usando..."
          options={ways}
          checkedIds={new Set([way])}
          onSelect={([chosen]) => chosen && setWay(chosen)}
        />
      </View>
      {way === 'manual' ? (
        <AccountTab {...found} />
      ) : (
        <TabPage footer={<Button label="AVANÇAR" onPressFormBehavior="submit" />}>
          <KeyEntry byKind {...found} />
        </TabPage>
      )}
    </ListScreen>
  );
}
