/*
 * Lets the customer pick another due day and sends it through changeDueDay. The picked day lives
 * in the screen, because both the footer button and the picker in Days depend on it. Success shows
 * a toast and leaves the screen.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { DayPicker } from '@/journeys/day/DayPicker';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { type Card, type CardParams, nameCard, useCard, WithCard } from '../store';
import { changeDueDay } from './changeDueDay';
import { requestDueDates } from './operations';

/** Changes the day on which a card's invoices are due. */
export default function DueDate({ navigation, route }: ScreenProps<CardParams>) {
  const card = useCard(route.params);
  const [picked, pick] = useState<number>();
  // Picking the present day counts as no change: with 10 in force, 10 gives undefined and disables
  // the button, while 15 gives 15.
  const newDay = picked === card?.diaVencimentoConta ? undefined : picked;

  async function confirm() {
    if (!card || !newDay) return;
    // A declined question and a refusal by the bank both end here. Clearing the pick makes the
    // picker fall back to the day in force.
    if (!(await changeDueDay(card, newDay))) return pick(undefined);
    // newDay is still the value from the render in which the button was pressed, even if the card
    // has been updated since.
    showToast({ message: `Vencimento alterado para o dia ${newDay}.` });
    navigation.goBack();
  }

  const label = newDay ? `Alterar para o dia ${newDay}` : 'Escolha outro dia';
  return (
    <ScreenContainer header="Vencimento da fatura" footer={<Button label={label} disabled={!newDay} onPress={confirm} />}>
      <WithCard params={route.params}>{(card) => <Days card={card} day={picked} onChange={pick} />}</WithCard>
    </ScreenContainer>
  );
}

function Days({ card, day, onChange }: { card: Card; day?: number; onChange(day: number): void }) {
  const { codigoModalidadeCartao: codigoModalidade, diaVencimentoConta: present } = card;
  // The possible days depend on the card's modality, not on the single account.
  const query = useAnswer(requestDueDates, { codigoModalidade });
  return (
    <>
      <Title>Qual o melhor dia para pagar a fatura?</Title>
      <Details details={[...fact('Cartão', nameCard(card)), ...fact('Vencimento atual', Boolean(present) && `Dia ${present}`)]} />
      <Loaded query={query} what="os outros dias" empty={{ iconName: 'ui-calendar', title: 'Nenhum outro dia disponível' }}>
        {(days) => <DayPicker label="Dia do vencimento" days={days} value={day ?? present} onChange={onChange} />}
      </Loaded>
      <Note>O novo dia vale a partir do próximo fechamento, e só pode ser alterado de novo depois de 30 dias.</Note>
    </>
  );
}
