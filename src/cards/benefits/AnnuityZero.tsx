/*
 * Shows the monthly annuity of a card and how near the open invoice is to having it waived.
 * `AnnuityZero` loads the figures, and `Standing` turns them into a label and, where there is
 * something to reach, a bar.
 */
import { useAnswer } from '@/core/query';
import { Money, writeMoney } from '@/core/text';
import { Card as Panel } from '@/design-system/components/card/Card';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { Label } from '@/design-system/components/text/Label';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useReais } from '@/journeys/amounts/amounts';
import { Loaded } from '@/journeys/pages/Loaded';
import type { Card } from '../store';
import { requestAnnuityZero, type Waiver } from './operations';

/** Shows how much more must be spent on the open invoice for the annuity to be waived. */
export function AnnuityZero({ card: { numeroContaCartao } }: { card: Card }) {
  const query = useAnswer(requestAnnuityZero, { numeroContaCartao });
  return (
    <>
      <SectionHeading>Anuidade</SectionHeading>
      <Loaded query={query} isPart>
        {(waiver) => <Standing {...waiver} />}
      </Loaded>
    </>
  );
}

function Standing({ valorParcelaAnuidade, valorLimiteIsencao, valorGasto }: Waiver) {
  const reais = useReais();
  // All three are converted to cents first, so that they are compared and subtracted in the same
  // unit.
  const [fee, goal, spent] = [valorParcelaAnuidade, valorLimiteIsencao, valorGasto].map((amount) => Money.cents(amount));
  // The bar needs both a fee and a goal, which also keeps the division from having a zero below
  // it. With a goal of 100000 and 25000 spent it stands at 25 and 75000 are missing. Spending
  // beyond the goal stops at 100.
  return (
    <Panel contentStyle={spaced}>
      <Label>{fee === 0 ? 'Este cartão não tem anuidade' : `${writeMoney(fee)} por mês`}</Label>
      {fee > 0 && goal > 0 && (
        <ProgressBar
          still
          value={Math.min(100, (spent / goal) * 100)}
          description={
            spent >= goal
              ? 'Com suas compras, esta fatura vem sem anuidade'
              : `Faltam ${reais(Money.minus(goal, spent))} em compras para não pagar nesta fatura`
          }
        />
      )}
    </Panel>
  );
}

const spaced = { gap: 8 };
