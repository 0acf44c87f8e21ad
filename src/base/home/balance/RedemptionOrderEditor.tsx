/*
 * Loads the balances, keeps the customer's rearrangement in local state and sends it in the bank's
 * format on saving. Until the first change, the list is built from the loaded data; after that,
 * the changed list takes its place. An answer without balances leads to a message that offers
 * another attempt.
 */
import { useState } from 'react';
import { ArrangeHeader } from '@/base/shared/arrange/ArrangeHeader';
import { ArrangeList } from '@/base/shared/arrange/ArrangeList';
import type { Arranged } from '@/base/shared/arrange/arrange';
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { NoBalances } from './NoBalances';
import { buildAllItens, getFinalOrderArray, saveWithdrawalOrder } from './redemption-order';
import { useBalances } from './useBalances';

/** Lets the customer choose which investments are redeemed if the account runs short, and in which order. */
export default function RedemptionOrderEditor({ navigation }: ScreenProps) {
  const balances = useBalances();
  // Undefined means that nothing has changed, which disables the button. Once set, it takes
  // precedence over the loaded balances, so fetching them again doesn't undo the customer's
  // changes.
  const [changed, setChanged] = useState<Arranged[]>();
  const save = (entries: Arranged[]) =>
    run(async () => {
      // What is always redeemed goes before the customer's choice. If this call rejects, goBack
      // isn't reached and the changes stay on the screen.
      await saveWithdrawalOrder({ regua: getFinalOrderArray(entries, balances.data?.alwaysRedeemed) });
      navigation.goBack();
    });
  return (
    <ScreenContainer
      header={<ArrangeHeader title="Ordem de utilização" isChanged={changed !== undefined} navigation={navigation} />}
      footer={<Button label="Salvar ordem" disabled={!changed} onPress={() => changed && save(changed)} />}
    >
      <Paragraph>Quando faltar saldo na conta, o dinheiro sai destes investimentos, de cima para baixo.</Paragraph>
      <Loaded query={balances}>
        {(data) =>
          data ? (
            <ArrangeList
              empty={{
                iconName: 'coins',
                title: 'Você ainda não tem investimentos para isso',
                text: 'Os que puderem cobrir a conta aparecem aqui.',
                action: { label: 'Começar a investir', opens: 'InvestmentsTabsScreen' },
              }}
              items={changed ?? buildAllItens(data)}
              onChange={setChanged}
              moreTitle="Fora da ordem"
            />
          ) : (
            <NoBalances refetch={balances.refetch} />
          )
        }
      </Loaded>
    </ScreenContainer>
  );
}
