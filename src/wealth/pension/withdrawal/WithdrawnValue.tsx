/*
 * Asks how much to take out of a pension plan, as the first step of the withdrawal flow. The
 * wallet request brings the plan's funds, worthOf turns them into the available balance, and the
 * amount field works against that balance. What the customer enters stays in local state until the
 * form is submitted. Then next puts the amount, the balance and the funds into the draft together,
 * so that they come from the same answer.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { countOf } from '@/core/text';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { NOTHING_YET, RedeemedAmount } from '../../investments/order/RedeemedAmount';
import { PensionPage } from '../shared/PensionPage';
import { currentWalletRequest, type Registration, worthOf } from '../shared/plan';
import { graceOf, type Withdrawal, withdrawalFlow } from './flow';

export default function WithdrawnValue(props: FlowProps<{ item: Registration }>) {
  const { draft, next } = useFlow(
    withdrawalFlow,
    props,
    ({ item }): Withdrawal => ({ item, amount: 0, available: 0, funds: [] }),
  );
  const { item } = draft;
  const [redeemed, setRedeemed] = useState(NOTHING_YET);
  const wallet = useAnswer(currentWalletRequest, item.textoMatricula);
  const funds = wallet.data;
  // Stays undefined until the funds have arrived, which differs from a balance of 0: undefined
  // keeps the form, without its button, while 0 ends in the message below.
  const available = funds && worthOf(item, funds);
  const grace = graceOf(item);

  if (available === 0) {
    return (
      <PensionPage title="Resgatar">
        <Message iconName="ui-clock" title="Nada para resgatar agora" text="O plano não tem saldo." />
      </PensionPage>
    );
  }
  return (
    <PensionPage title={item.textoNomePlano} next={available && { label: 'Simular resgate' }}>
      <ScreenForm onSubmit={() => void next({ amount: redeemed.amount, available, funds })}>
        <Title size="large">Quanto você quer resgatar?</Title>
        <Loaded query={{ ...wallet, data: available }} alert={{ leave: props.navigation.goBack }}>
          {(most) => <RedeemedAmount available={most} value={redeemed} onChange={setRedeemed} />}
        </Loaded>
        {grace > 0 && (
          <Note>{`O plano tem carência de ${countOf(grace, 'dia')}. Antes disso, o resgate pode ser recusado.`}</Note>
        )}
      </ScreenForm>
    </PensionPage>
  );
}
