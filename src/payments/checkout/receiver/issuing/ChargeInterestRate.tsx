/*
 * Asks for the interest and the fine for late payment. Each change goes straight into the draft,
 * so the hints show the resulting amounts while the customer types, and submitting only has to
 * move on.
 */
import { Money, writeMoney } from '@/core/text';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Page } from '../shared/Page';
import { NEXT } from '../shared/words';
import { type IssuingProps, useIssuing } from './flow';

/** Maximum percentages, the same as for Pix charges. */
const [MOST_INTEREST, MOST_FINE] = [1, 2];

/** Interest and fine for late payment. */
export default function ChargeInterestRate(props: IssuingProps) {
  const { draft, change, next } = useIssuing(props);
  const { interestRatePercentageValue: interest, feePercentageValue: fine, chargeValue } = draft;
  // Turns a percentage into money for the hints: 2% of a charge of 200,00 gives 4,00.
  const share = (percentage: number) => writeMoney(Money.times(chargeValue, percentage / 100));
  // The rule that at least one value is needed sits on the interest field but covers both:
  // interest 0 with a fine of 2 passes, 0 with 0 doesn't. A zero is handed to the fields as
  // undefined, so they start empty. The limits are also percentages, so a maximum of 2 means 2% of
  // the amount.
  return (
    <Page title="Nova cobrança" next={{ label: NEXT }}>
      <ScreenForm onSubmit={() => void next()}>
        <Title>Quanto custa o atraso?</Title>
        <MoneyField
          name="interestRate"
          label="Juros ao mês"
          currencyType="percentage"
          maxValue={MOST_INTEREST}
          hint={interest > 0 ? `${share(interest)} por mês, contados por dia` : `Até ${MOST_INTEREST}%`}
          initialValue={interest || undefined}
          onChange={({ value }) => change({ interestRatePercentageValue: value })}
          customValidation={() => (interest > 0 || fine > 0 ? undefined : 'Informe os juros, a multa ou os dois.')}
        />
        <MoneyField
          name="fee"
          label="Multa"
          currencyType="percentage"
          maxValue={MOST_FINE}
          hint={fine > 0 ? `${share(fine)}, uma só vez` : `Até ${MOST_FINE}%`}
          initialValue={fine || undefined}
          onChange={({ value }) => change({ feePercentageValue: value })}
        />
        <Caption>{`A cobrança é de ${writeMoney(chargeValue)} e vence em ${draft.dueDate}.`}</Caption>
      </ScreenForm>
    </Page>
  );
}
