import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import { useChosen } from '@/journeys/asking/useChosen';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { CardPlans, planTitle, sourceName } from '@/journeys/source';
import { BillAmount } from '../shared/BillAmount';
import { BillHeader } from '../shared/BillHeader';
import { findPlans } from '../shared/cards';
import { InformationSections } from '../shared/InformationSections';
import { usePublishedText } from '../shared/usePublishedText';
import { describeBill } from './facts';
import { billFlow, closeBill, validate } from './flow';

/** Choice of the number of instalments for a card. */
export default function PaymentConfirmPP(props: FlowProps) {
  const { draft, change, goTo } = useFlow(billFlow, props);
  // If the customer chooses another source here, the flow returns to the details.
  const [source] = useState(draft.paymentOptionSelected);
  const { card } = source;
  const query = useAnswer(findPlans, card ? { id: card.id, amount: draft.amount } : null);
  const [selectedParcel, choose] = useChosen(query.data, ({ count }) => String(count));
  const taxText = usePublishedText('aviso_pagamento_parcelado_cartao', 'Os juros já estão incluídos no valor de cada parcela.');

  return (
    <ScreenContainer
      header={<BillHeader title="Parcelas" onClose={() => closeBill(draft)} />}
      footer={
        Boolean(query.data?.length) && (
          <ChoiceButton
            label={selectedParcel ? `Continuar com ${planTitle(selectedParcel)}` : 'Continuar'}
            chosen={selectedParcel}
            onPress={(parcel) => validate(draft, { change, goTo }, parcel)}
          />
        )
      }
    >
      <BillAmount amount={draft.amount} payee={describeBill(draft.paymentParams).payee} />
      <CardRows>
        <NavigationLine
          label={sourceName(source)}
          prefixIconProps={{ name: 'credit-card' }}
          onPress={() => goTo('PaymentOptions')}
        />
      </CardRows>
      <Loaded query={query} empty={{ title: 'Este cartão não parcela esta conta', action: { label: 'Escolher outra forma' } }}>
        {(plans) => <CardPlans plans={plans} chosen={selectedParcel} onChange={(plan) => choose(String(plan.count))} />}
      </Loaded>
      <InformationSections cost={selectedParcel} />
      {taxText ? <Note>{taxText}</Note> : null}
    </ScreenContainer>
  );
}
