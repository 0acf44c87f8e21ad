/*
 * Asks for a rebate on the slip and saves it through `saveInstruction`. The form works in cents,
 * while the route's values and the saved field are in reais.
 */
import { inReais, Money } from '@/core/text';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { benefitProblem } from '@/journeys/amounts/benefits';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Page } from '../../shared/Page';
import { type EditorProps, saveInstruction } from './editor';

/** A rebate, which is always deducted. */
export default function InstructionDejection(props: EditorProps) {
  const { billValue, dejectionValue = 0, discountValue, discountPercentage = 0 } = props.route.params;
  const amount = Money.cents(billValue);
  // The discount counts too, because it and the rebate together must leave something to pay. An
  // amount takes precedence over a percentage: with 10 percent on a slip of 200 reais, 20000 cents
  // times 0.1 gives 2000.
  const discounts = [discountValue ? Money.cents(discountValue) : Money.times(amount, discountPercentage / 100)];
  return (
    <Page title="Abatimento" next={{ label: 'Salvar' }}>
      <ScreenForm onSubmit={(_, { rebate }) => void saveInstruction(props, { valorAbatimentoTitulo: Money.reais(rebate) })}>
        <Title>Quanto você quer abater?</Title>
        <AmountField
          name="rebate"
          accessibilityLabel="Valor do abatimento"
          initialValue={Money.cents(dejectionValue)}
          hint={`O boleto é de ${inReais(billValue)}`}
          check={(rebate) => benefitProblem({ discounts, rebate, amount }) && 'Com este abatimento não sobra nada a pagar'}
        />
      </ScreenForm>
    </Page>
  );
}
