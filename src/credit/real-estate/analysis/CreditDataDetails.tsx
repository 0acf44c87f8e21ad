/*
 * Asks for the payment day, the monthly expenses and whether loans at other banks count, then
 * sends them with the confirmed proposal data for credit analysis. The answers live in a draft
 * under the proposal number, so those of different proposals don't mix. The draft is cleared only
 * after the analysis has been saved.
 */
import type { ScreenProps } from '@/core/navigation';
import { Money } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { Button } from '@/design-system/components/press/Button';
import { CentsField } from '@/journeys/amounts/CentsField';
import { ask } from '@/journeys/asking/ask';
import { DayPicker } from '@/journeys/day/DayPicker';
import { CardRows } from '@/journeys/pages/CardRows';
import { CreditPage } from '../../shared/CreditPage';
import { createDrafts, useDraft } from '../../shared/drafts';
import { saved } from '../../shared/saved';
import { allowOtherBanks, type ConfirmData, type CreditData, includeCreditAnalysis } from './operations';

const drafts = createDrafts<CreditData>();

/** The additional data that the bank needs for the credit analysis. */
export default function CreditDataDetails({ navigation, route }: ScreenProps<{ confirmData: ConfirmData }>) {
  const { confirmData } = route.params;
  const { proposalNumber } = confirmData;
  // A day of 0 means that none has been chosen: the picker then gets undefined and its validation
  // fails. Expenses are held in cents.
  const { draft, change, clear } = useDraft(drafts, proposalNumber, {
    day: 0,
    addExpenses: false,
    expenses: 0,
    otherBanks: false,
  });

  async function turnOtherBanks(otherBanks: boolean) {
    // Switching off changes the draft at once, without a question.
    if (!otherBanks) return change({ otherBanks });
    const agrees = await ask({
      title: 'Atenção',
      text: 'Para somar seus empréstimos em outros bancos, vamos consultar o Banco Central. Você autoriza?',
      icon: 'interface-alert-diamond',
      yes: 'SIM',
      no: 'NÃO',
    });
    // The switch shows the value in the draft, so it stays off unless the customer agrees and the
    // authorisation has been saved.
    if (agrees && (await saved(() => allowOtherBanks({ numeroProposta: proposalNumber })))) change({ otherBanks });
  }

  async function submit() {
    // Expenses that were typed before switching them off don't count.
    const expenses = Money.reais(draft.addExpenses ? draft.expenses : 0);
    // The order of the spreads matters: expenses comes last, so the amount in reais replaces the
    // cents from the draft. With 125050 cents the request carries 1250.50, and with the switch off
    // it carries 0. If saving fails, the draft and the screen stay for another try.
    if (!(await saved(() => includeCreditAnalysis({ ...confirmData, ...draft, expenses })))) return;
    await ask({
      icon: 'ui-clock',
      title: 'Análise pedida',
      text: 'Acompanhe o resultado nas fases da sua proposta.',
      yes: 'OK, ENTENDI',
    });
    // Runs after the message has been answered, so the form keeps its values behind it.
    clear();
    navigation.goBack();
  }

  return (
    <CreditPage
      heading="Análise de crédito"
      title="Qual é o melhor dia para pagar?"
      onSubmit={() => void submit()}
      footer={<Button label="Confirmar" onPressFormBehavior="submit" />}
    >
      <DayPicker
        name="day"
        value={draft.day || undefined}
        customValidation={() => (draft.day ? undefined : 'O dia deve ser entre 1 a 28')}
        onChange={(day) => change({ day })}
      />
      <CardRows title="Suas despesas">
        <Switch
          label="Informar despesas mensais"
          description="Aluguel, pensão, escola e outras"
          value={draft.addExpenses}
          onValueChange={(addExpenses) => change({ addExpenses })}
        />
        <Switch
          label="Tenho empréstimos em outros bancos"
          value={draft.otherBanks}
          onValueChange={(otherBanks) => void turnOtherBanks(otherBanks)}
        />
      </CardRows>
      {draft.addExpenses && (
        <CentsField
          name="expenses"
          label="Despesas por mês"
          cents={draft.expenses}
          missing="Informe quanto você gasta por mês."
          onChange={(expenses) => change({ expenses })}
        />
      )}
    </CreditPage>
  );
}
