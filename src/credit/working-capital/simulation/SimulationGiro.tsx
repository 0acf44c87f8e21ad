/*
 * Shows the simulated loan with its deadline, figures and tax, and starts the contracting. The
 * simulation is loaded from the draft, and its code opens the instalment calendar and goes into
 * the decision. Depending on that decision, the flow goes on or turns to the counter-offer, from
 * which the company can come back here with another amount.
 */
import { Money, writeMoney } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { askToLeave } from '../../shared/askToLeave';
import { describeDeadline, mainFigures } from '../../shared/figures';
import { loanOf } from '../draft';
import { workingCapitalFlow } from '../flow';
import { GiroPage } from '../GiroPage';
import { isWanted } from '../isWanted';
import { decide } from './decision';
import { iofOf, useRepayments, useSimulation } from './simulation';

export default function SimulationGiro(props: FlowProps) {
  const { draft, next, goTo } = useFlow(workingCapitalFlow, props);
  const query = useSimulation(draft);
  // Undefined until the simulation has arrived. Until then there is no button, so nothing can be
  // contracted without a code.
  const simulateCode = query.data?.simulationResponse.numeroSimulacaoCredito;
  // Loads early, so that the calendar has its dates when it opens.
  useRepayments(simulateCode);

  // The question about proposals that still wait comes first, because the decision may create
  // another one. If it isn't answered with yes, nothing is sent.
  async function contract(code: number) {
    // The draft counts in cents, but the loan is described in reais like the bank's own amounts:
    // 4.000.000 becomes 40.000.
    if (!(await isWanted({ valorSolicitado: Money.reais(loanOf(draft)) }))) return;
    // If run gives no decision, neither branch applies and the company stays on its simulation. A
    // counter-offer has to be checked before next, which would otherwise carry on with an amount
    // that isn't available.
    const decided = await run(() => decide(draft, code));
    if (decided?.reOffer) goTo('ReOfferSimulationGiro', decided);
    else if (decided) await next(decided);
  }
  // The calendar and the guarantees are side screens that get their data as parameters, so they
  // are opened directly and leave the draft as it is.
  const show = props.navigation.navigate;

  return (
    <GiroPage
      leave={askToLeave}
      progress={70}
      title="Sua simulação"
      footer={simulateCode ? <Button label="Quero contratar" onPress={() => void contract(simulateCode)} /> : null}
    >
      <Loaded shape="amount" query={query}>
        {({ simulationResponse, guaranteeSequencialNumber }) => (
          <>
            <AmountHead amount={writeMoney(loanOf(draft))} text="na conta da empresa" />
            <CardRows>
              <NavigationLine
                label="Parcelas"
                value={describeDeadline(simulationResponse)}
                onPress={() => simulateCode && show('ParcelsCalendarGiro', { simulateCode })}
              />
              <NavigationLine
                label="Garantias e tipos de débito"
                onPress={() =>
                  show('GuaranteesResumeGiro', { guaranteeSequencialNumber, specialConditions: draft.specialConditions })
                }
              />
            </CardRows>
            <Details
              details={[
                ...mainFigures(simulationResponse).slice(1),
                { label: 'IOF', value: writeMoney(iofOf(simulationResponse)) },
              ]}
            />
          </>
        )}
      </Loaded>
    </GiroPage>
  );
}
