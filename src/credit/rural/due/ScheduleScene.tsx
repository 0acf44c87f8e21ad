/*
 * Asks for the day of repayment and takes the proposal on to its next step. The bank's schedule
 * supplies the allowed range and a first value; the customer's choice overrides that value in
 * local state. On submission the date is saved, risk and charges are requested, and the list of
 * farmhouses then decides which scene follows.
 */
import { useState } from 'react';
import { withDots, withSlashes } from '@/core/date';
import { routeTo } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { readFlag, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { DayField } from '@/journeys/day/DayField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { Tonvo } from '../assistant/Tonvo';
import { NO_GLEBA } from '../land/no-gleba';
import { requestListFarmhouses } from '../land/operations';
import { ruralFlow } from '../proposal/flow';
import { proceedToGuarantorOrInsuranceScene } from '../proposal/proceedToGuarantorOrInsuranceScene';
import { toProposals } from '../proposal/toProposals';
import { RuralPage } from '../RuralPage';
import { requestEditSchedules, requestGetSchedules, requestIncludeCharges, requestIncludeRiskCalculation } from './operations';

/**
 * The alert and the advice below spell out 28 in their texts, so they have to change together with
 * this value.
 */
const LAST_DAY = 28;

/** The customer chooses the date of repayment, which the bank needs to calculate the risk and the charges. */
export default function ScheduleScene(props: FlowProps) {
  const flow = useFlow(ruralFlow, props);
  const { numeroProposta, isPecuario, orcamentoPadrao } = flow.draft;
  const query = useAnswer(requestGetSchedules, { numeroProposta });
  // Undefined until the customer picks a day; until then the bank's own date applies.
  const [chosen, setChosen] = useState<string>();
  // Kept with dots, as the bank writes it. It is empty while the schedule is loading.
  const dateValue = chosen ?? query.data?.dataReposicao ?? '';

  async function proceed() {
    if (!query.data) return;
    // The option number has to go back to the bank together with the date, hence the check for
    // data above.
    const { numeroSequencialOpcaoReposicao } = query.data;
    // `parseInt` stops at the first dot, so "31.03.2027" gives 31 and is stopped here, while
    // "05.03.2027" gives 5 and goes on.
    if (Number.parseInt(dateValue, 10) > LAST_DAY) return KovAlert.alert('O dia selecionado deve estar entre 01 e 28.', 'INFO');
    const glebas = await run(async () => {
      // The order matters: risk and charges depend on the date, so it must be saved before they
      // are requested. A failure at one step keeps the later ones from being sent.
      await requestEditSchedules({ numeroProposta, dataReposicao: dateValue, numeroSequencialOpcaoReposicao });
      await requestIncludeRiskCalculation({ numeroProposta });
      await requestIncludeCharges({ numeroProposta });
      return requestListFarmhouses({ numeroProposta });
    });
    // Without a list there is nothing to decide on, so the customer stays on this page.
    if (!glebas) return;
    const { indicadorNecessidadeGleba, listaGleba: farmhouseItems = [] } = glebas;
    // If the bank doesn't say so, only crops need mapped plots.
    const needsGleba = readFlag(indicadorNecessidadeGleba) ?? (farmhouseItems.length > 0 || !isPecuario);
    // If the bank gives no flag, livestock without farmhouses goes straight on to the guarantor or
    // insurance. Crops without farmhouses end here with the message `NO_GLEBA`, and a list with
    // entries goes to the next scene of the flow.
    if (!needsGleba) await proceedToGuarantorOrInsuranceScene(flow);
    else if (farmhouseItems.length === 0)
      toProposals(props.navigation, routeTo('FinishSimulatorScene', { finishMessage: NO_GLEBA }));
    else void flow.next({ farmhouseItems });
  }

  // The button appears only once the schedule is there, since `proceed` does nothing without it.
  return (
    <RuralPage
      progress={55}
      title="Quando você quer pagar?"
      text={orcamentoPadrao ? `São ${writeMoney(orcamentoPadrao)}, mais os juros até o dia escolhido.` : undefined}
      onSubmit={() => void proceed()}
      footer={query.data && <Button label="CONTINUAR" onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {({ dataMinimoReposicao, dataMaximoReposicao }) => {
          // The field works with slashes, the state and the bank with dots: "05.03.2027" is shown
          // as "05/03/2027" and turned back in `onChange`.
          const [first, last] = [dataMinimoReposicao, dataMaximoReposicao].map(withSlashes);
          return (
            <>
              <DayField
                name="dateValue"
                label="Data de pagamento"
                hint={`Entre ${first} e ${last}`}
                required
                first={first}
                last={last}
                value={withSlashes(dateValue)}
                onChange={(day) => setChosen(withDots(day))}
              />
              <Tonvo
                display
                warning="Verifique no resumo da proposta (Vencimento) se a operação poderá ser alongada ou não."
                title="Sobre o vencimento do financiamento"
                text="Informe qual é a melhor data para você pagar o seu custeio. Escolha entre os dias 01 e 28."
              />
            </>
          );
        }}
      </Loaded>
    </RuralPage>
  );
}
