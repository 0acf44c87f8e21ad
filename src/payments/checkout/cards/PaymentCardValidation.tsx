import { type Cents, Money } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { run } from '@/journeys/task/run';
import { toCheckoutCard } from './card';
import { type ChoiceProps, selectCard } from './choice';
import { answerChallenge, type SavedCard } from './operations';

/** The bank has charged a small amount, which only the card's owner can see. The customer has to enter it here. */
export default function PaymentCardValidation(props: ChoiceProps<SavedCard>) {
  const { numeroSequencialPlasticoUsuario } = props.route.params;

  async function validate(cents: Cents) {
    const body = { numeroSequencialPlasticoUsuario, valorDesafio: Money.reais(cents) };
    const card = await run(() => answerChallenge(body));
    if (card) selectCard(toCheckoutCard(card), props);
  }

  return (
    <ScreenContainer
      header="Validar cartão"
      footer={<Button label="Validar cartão" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={(_, { amount }) => void validate(amount)}>
        <Title>Qual valor aparece na fatura?</Title>
        <Paragraph>Para confirmar que o cartão é seu, fizemos nele uma pequena cobrança.</Paragraph>
        <AmountField
          name="amount"
          accessibilityLabel="Valor da cobrança"
          autoFocus
          check={(cents) => (cents > 0 ? undefined : 'Digite o valor da cobrança')}
        />
      </ScreenForm>
    </ScreenContainer>
  );
}
