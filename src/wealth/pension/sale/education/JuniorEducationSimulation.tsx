/*
 * Prices a plan from the monthly fee and the length of the course. Each change goes through the
 * live simulation, with a pause while the fee is being typed and without one for the duration. The
 * customer can go on only when there is a current simulation, which is saved together with the
 * choice behind it.
 */
import { Money } from '@/core/text';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { QuoteScreen, useQuote, useSimulation } from '@/insurance';
import type { FlowProps } from '@/journeys/flow/flow';
import { currentOf, Priced, SimulatedAmount, simulationFacts, TYPING_PAUSE, WHILE_TYPING } from '../Priced';
import { simulateEducation } from './operations';
import type { EducationDraft } from './product';

const YEARS = [2, 3, 4, 5, 6].map((years) => ({ id: String(years), label: `${years} anos` }));

export default function JuniorEducationSimulation(props: FlowProps) {
  const quote = useQuote<EducationDraft>(props);
  // A new draft starts with a fee of 0 and four years, so nothing is requested until a fee is
  // typed. Without a card or a child, the result is null as well.
  const { card, child, studies = { fee: 0, years: 4 } } = quote.draft;
  const live = useSimulation(
    studies,
    async ({ fee, years }) =>
      card && child && fee > 0
        ? simulateEducation({
            numeroCartao: card.numeroIdentificadorCartao,
            dataNascimentoJunior: child.birthDay,
            valorMensalidade: Money.reais(fee),
            numeroAnoCurso: years,
          })
        : null,
    WHILE_TYPING,
  );
  // The choice is saved beside its simulation so that the step reopens with the same fee and
  // years.
  const { choice } = live;
  const simulation = currentOf(live);
  return (
    <QuoteScreen
      quote={quote}
      title="Quanto custa o curso?"
      next={{ disabled: !simulation, onPress: () => quote.next({ studies: choice, simulation }) }}
    >
      <SimulatedAmount
        label="Mensalidade do curso"
        cents={choice.fee}
        onChange={(fee) => live.change({ ...choice, fee }, TYPING_PAUSE)}
      />
      <SelectField
        label="Duração do curso"
        optionsList={YEARS}
        value={String(choice.years)}
        onSelect={(id) => live.change({ ...choice, years: Number(id) })}
      />
      <Priced live={live} detailsOf={simulationFacts} />
    </QuoteScreen>
  );
}
