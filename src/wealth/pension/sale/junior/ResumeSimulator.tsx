/*
 * Sums up a simulated goal and leads from it into the sale of a junior plan. The goal and its
 * simulation come from the route, while the opening is loaded again, as the sale needs it for its
 * draft.
 */
import type { ScreenProps } from '@/core/navigation';
import { countOf, inReais, writeMoney } from '@/core/text';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { PensionPage } from '../../shared/PensionPage';
import type { Simulation } from '../operations';
import { startJunior, useJuniorOpening } from './entry';
import type { Goal } from './operations';
import { MONTHLY } from './product';

export default function ResumeSimulator({ navigation, route }: ScreenProps<Goal & { simulation: Simulation }>) {
  const { objective, value, yearConquests, option, simulation } = route.params;
  // Both amounts are handed to the sale, whose contribution screen starts from them instead of
  // from a suggestion. It simulates them again, because only the amounts are passed on. The button
  // needs the opening's card, so it is absent while that loads or if no plan is on offer.
  const { monthly, initial } = simulation;
  const opening = useJuniorOpening().data;
  const isMonthly = option === MONTHLY;
  return (
    <PensionPage
      title="Seu objetivo"
      next={opening?.card && { label: 'Começar o plano', onPress: () => startJunior(opening, navigation, { monthly, initial }) }}
    >
      <AmountHead
        // A goal never costs nothing, so that would mean that the company hasn't said the amount.
        amount={writeMoney((isMonthly ? monthly : initial) || undefined)}
        text={isMonthly ? 'Por mês, para chegar lá' : 'De uma vez só, para chegar lá'}
      />
      <Details
        details={[
          { label: 'Objetivo', value: objective },
          { label: 'Valor', value: inReais(value) },
          { label: 'Prazo', value: countOf(yearConquests, 'ano') },
        ]}
      />
      <Note>É uma estimativa, e não garantia de resultado.</Note>
    </PensionPage>
  );
}
