/*
 * Shows the revenue entered on the previous screen for a last check and saves it with the
 * customer's signature. The data comes complete in the route parameters, so nothing is loaded
 * here. After a successful save the customer leaves the form as well and sees a toast; otherwise
 * the screen stays open for another attempt.
 */
import type { KovError } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { backBefore } from '@/journeys/flow/backBefore';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { alertError } from '@/journeys/task/run';
import { type Income, updateIncome } from './operations';

/**
 * Replaces the message only for refusals in which the bank gives no reason. Code "403" without
 * bankText gets the text about the branch; with bankText, or with "401" or "500", text stays
 * undefined and alertError gets the error alone.
 */
function tellRefusal(refusal: KovError) {
  const isMute = refusal.code.startsWith('4') && refusal.code !== '401' && !refusal.bankText;
  const text = isMute ? 'Não é possível atualizar o faturamento por aqui. Fale com sua agência.' : undefined;
  alertError(refusal, { text });
}

export default function IncomeOverviewScreen({
  navigation,
  route,
}: ScreenProps<{ income: Income; taxationRegimeText?: string }>) {
  const { income, taxationRegimeText } = route.params;

  async function confirm() {
    const done = await sign({
      title: 'Atualizar faturamento',
      send: (password) => updateIncome(income, password),
      tell: tellRefusal,
      // The same data can be saved again.
      repeatable: true,
    });
    // Nothing was saved, so the customer stays here with the same data.
    if (!done) return;
    // Goes back past the form too, since it would still hold the changes that have just been
    // saved.
    backBefore(navigation, 'IncomeUpdateScreen');
    showToast({ message: 'Faturamento atualizado' });
  }

  return (
    <ScreenContainer header={<NavbarHeader />} footer={<Button label="Salvar faturamento" onPress={() => void confirm()} />}>
      <Title>Confira o faturamento</Title>
      <Details
        details={[
          { label: 'Faturamento anual', value: inReais(income.valorFaturamento) },
          ...fact('Regime de tributação', taxationRegimeText),
        ]}
      />
    </ScreenContainer>
  );
}
