/*
 * Asks the customer how much to invest in a suggested wallet and takes the amount to the
 * confirmation screen. The footer's button submits the form, whose field is checked against the
 * wallet's minimum and the available balance. The valid amount then goes through whenMarketOpen to
 * goOn, which compares it with the profile's limit and asks first if that limit is exceeded or
 * unknown.
 */
import type { ScreenProps } from '@/core/navigation';
import { type Cents, Money, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { useReais } from '@/journeys/amounts/amounts';
import { ask } from '@/journeys/asking/ask';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { amountProblem, useAvailableBalance } from '../../order/amount';
import { StocksHeader } from '../shared/StocksHeader';
import { whenMarketOpen } from '../shared/sheets';
import type { SuggestedWallet } from './operations';
import { useMaximum } from './queries';
import { ReportLine } from './ReportLine';

const TOO_MUCH = {
  title: 'Investimento fora do seu perfil',
  text: 'Com este valor você terá em ações mais do que o indicado para o seu perfil de investidor.',
};
const UNKNOWN = {
  title: 'Não conseguimos conferir seu perfil',
  text: 'Com este valor, talvez você tenha em ações mais do que o indicado para o seu perfil de investidor.',
};

export default function WalletInvestmentScreen({ navigation, route }: ScreenProps<{ wallet: SuggestedWallet }>) {
  const { wallet } = route.params;
  // If the balance can't be loaded, only the bank checks the amount.
  const available = useAvailableBalance().data?.available;
  // The button stays disabled while isAwaited is true, because until then an undefined maximum
  // can't be told from a profile without a limit.
  const { maximum, isAwaited } = useMaximum(wallet);
  const least = Money.cents(wallet.valorMinimo);
  const reais = useReais();

  async function goOn(amount: Cents) {
    // Undefined means no limit, null that the bank hasn't told it, and a number is the limit in
    // cents. With a maximum of 30,000, an amount of 50,000 leads to the question TOO_MUCH, and
    // 30,000 passes without one. A maximum of 0 must not be treated like null, hence the strict
    // comparisons.
    const conforms = maximum === undefined || (maximum !== null && amount <= maximum);
    if (conforms || (await ask(maximum === null ? UNKNOWN : TOO_MUCH)))
      navigation.push('WalletConfirmScreen', { wallet, amount });
  }

  return (
    <ScreenContainer
      header={<StocksHeader navigation={navigation} title="Investir" />}
      footer={<Button label="Continuar" disabled={isAwaited} debounceTime={500} onPressFormBehavior="submit" />}
    >
      <Title>Quanto você quer investir?</Title>
      <ScreenForm onSubmit={(_, { amount }) => void whenMarketOpen(() => goOn(amount))}>
        <AmountField
          name="amount"
          accessibilityLabel="Valor do investimento"
          autoFocus
          hint={[`Mínimo de ${writeMoney(least)}`, available !== undefined && `Disponível: ${reais(available)}`]
            .filter(Boolean)
            .join('\n')}
          check={(cents) => amountProblem(cents, { least, available })}
        />
      </ScreenForm>
      <ReportLine navigation={navigation} wallet={wallet.carteira} />
    </ScreenContainer>
  );
}
