/*
 * Shows a switch for each condition that applies to the proposal, stores the answers with the bank
 * and then goes on to `sendToAnalysis`. The previous screen passes in which conditions exist,
 * their texts and what was accepted before, so nothing is loaded here. The next step depends on
 * `saved` and is opened only when that returns true.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { flag } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { CreditPage } from '../../shared/CreditPage';
import { saved } from '../../shared/saved';
import { acceptConditions } from './operations';
import { sendToAnalysis } from './sendToAnalysis';

type Props = ScreenProps<{
  proposalNumber: string;
  existsChCondition?: boolean;
  existsPassedCondition?: boolean;
  acceptChText?: string;
  acceptObgText?: string;
  /**
   * Earlier acceptance, used only as the starting position of the switches.
   */
  valueCh: boolean;
  valueObg: boolean;
}>;

/** The terms that customers with bounced cheques or overdue debts must accept. */
export default function Authorization({ navigation, route }: Props) {
  const { proposalNumber, existsChCondition, existsPassedCondition, ...given } = route.params;
  const [acceptsCheques, setAcceptsCheques] = useState(given.valueCh);
  const [acceptsOverdue, setAcceptsOverdue] = useState(given.valueObg);
  // A condition that doesn't apply counts as met. With only the cheque condition, `acceptsCheques`
  // alone decides; with neither, the button is enabled at once.
  const isAccepted = (!existsChCondition || acceptsCheques) && (!existsPassedCondition || acceptsOverdue);

  async function accept() {
    // Both answers are sent even if only one switch was shown. The other keeps the value the
    // screen was opened with.
    const conditions = {
      numeroProposta: proposalNumber,
      valorAceiteCheque: flag(acceptsCheques),
      valorObgVencidas: flag(acceptsOverdue),
    };
    // After a failed save the customer stays here with the switches as they were, and can press
    // the button again.
    if (await saved(() => acceptConditions(conditions))) await sendToAnalysis(proposalNumber, navigation);
  }

  return (
    <CreditPage
      heading="Termos e condições"
      title="Antes de contratar"
      text="Para seguir com a proposta, aceite o que está abaixo."
      footer={<Button label="Continuar" disabled={!isAccepted} onPress={() => void accept()} />}
    >
      <CardRows>
        {existsChCondition && (
          <Switch
            label={given.acceptChText || 'Aceito a condição sobre cheques'}
            value={acceptsCheques}
            onValueChange={setAcceptsCheques}
          />
        )}
        {existsPassedCondition && (
          <Switch
            label={given.acceptObgText || 'Aceito a condição sobre dívidas vencidas'}
            value={acceptsOverdue}
            onValueChange={setAcceptsOverdue}
          />
        )}
      </CardRows>
    </CreditPage>
  );
}
