import { useState } from 'react';
import { countOf, Money } from '@/core/text';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Message } from '@/journeys/pages/Message';
import { NOTHING_YET, RedeemedAmount } from '../../investments/order/RedeemedAmount';
import { PensionPage } from '../shared/PensionPage';
import type { Registration } from '../shared/plan';
import { getFundoEmCarencia, type Withdrawal, withdrawalFlow } from './flow';

export default function WithdrawnValue(props: FlowProps<{ item: Registration }>) {
  const { draft, next } = useFlow(withdrawalFlow, props, ({ item }): Withdrawal => ({ item, amount: 0 }));
  const { item } = draft;
  const [redeemed, setRedeemed] = useState(NOTHING_YET);
  const available = Money.cents(item.valorDisponivelResgate);
  const grace = Math.max(0, ...(item.funds ?? []).map(({ textoNome }) => getFundoEmCarencia(item, textoNome) ?? 0));

  if (available === 0) {
    const text =
      grace > 0 ? `O plano está em carência por mais ${countOf(grace, 'dia')}.` : 'O plano não tem saldo livre para resgate.';
    return (
      <PensionPage title="Resgatar">
        <Message iconName="ui-clock" title="Nada para resgatar agora" text={text} />
      </PensionPage>
    );
  }
  return (
    <PensionPage title={item.textoNomePlano} next={{ label: 'Simular resgate' }}>
      <ScreenForm onSubmit={() => void next({ amount: redeemed.amount })}>
        <Title size="large">Quanto você quer resgatar?</Title>
        <RedeemedAmount available={available} value={redeemed} onChange={setRedeemed} />
      </ScreenForm>
    </PensionPage>
  );
}
