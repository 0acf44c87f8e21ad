import { useState } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Card } from '@/design-system/components/card/Card';
import { Switch } from '@/design-system/components/choice/Switch';
import { Divider } from '@/design-system/components/line/Divider';
import { Button } from '@/design-system/components/press/Button';
import { IconButton } from '@/design-system/components/press/IconButton';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { useReais } from '@/journeys/amounts';
import { refreshBalances, saveWithdrawalOrder, useBalances } from '@/journeys/balances';
import { Loaded } from '@/journeys/Loaded';
import { run } from '@/journeys/run';
import { buildAllItens, getFinalOrderArray, moveUp, type OrderEntry, toggle } from './order';

/** Which investments the account may take from when it runs short, and in which order. */
export default function RedemptionOrderEditor({ navigation }: { navigation: Navigation }) {
  const balances = useBalances();
  return (
    <Loaded query={{ ...balances, data: balances.data ?? undefined }}>
      {({ editData }) => <Editor initial={buildAllItens(editData)} navigation={navigation} />}
    </Loaded>
  );
}

function Editor({ initial, navigation }: { initial: OrderEntry[]; navigation: Navigation }) {
  const [entries, setEntries] = useState(initial);
  const reais = useReais();
  const save = () =>
    run(async () => {
      await saveWithdrawalOrder({ regua: getFinalOrderArray(entries) });
      await refreshBalances();
      navigation.goBack();
    });
  return (
    <ScreenContainer
      header={<NavbarHeader title="Ordem de utilização" />}
      footer={<Button label="Salvar ordem" width="auto" onPress={save} />}
    >
      <Paragraph>Quando faltar saldo na conta, o dinheiro sai destes investimentos, de cima para baixo.</Paragraph>
      <Card>
        {entries.map(({ identifier, desc, valor, selected }, index) => (
          <View key={identifier}>
            {index > 0 && <Divider />}
            <View style={{ flexDirection: 'row', alignItems: 'center', gap: 20 }}>
              <View style={{ flex: 1 }}>
                <Switch
                  label={desc}
                  description={reais(valor)}
                  value={selected}
                  onValueChange={() => setEntries(toggle(entries, identifier))}
                />
              </View>
              {selected && index > 0 && (
                <IconButton
                  iconProps={{ name: 'chevron-up' }}
                  accessibilityLabel={`Usar ${desc} antes de ${entries[index - 1].desc}`}
                  debounceTime={0}
                  style={{ alignSelf: 'center' }}
                  onPress={() => setEntries(moveUp(entries, identifier))}
                />
              )}
            </View>
          </View>
        ))}
      </Card>
    </ScreenContainer>
  );
}
