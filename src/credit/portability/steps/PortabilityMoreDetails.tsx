/*
 * Shows an offer's main figures, amounts and rates, taken entirely from the route parameter that
 * MoreDetailsLine sends. It doesn't touch the draft, so it works the same from the proposal and
 * from the result, and loads nothing.
 */
import type { ScreenProps } from '@/core/navigation';
import { Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { CreditPage } from '../../shared/CreditPage';
import { type Figures, financedFigures, mainFigures, rateFigures } from '../../shared/figures';

export default function PortabilityMoreDetails({ route }: ScreenProps<{ contratationSummary: Figures }>) {
  const figures = route.params.contratationSummary;
  return (
    <CreditPage heading="Mais detalhes">
      <Details details={mainFigures(figures)} />
      <Details title="Valores" details={financedFigures(figures)} />
      <Details title="Taxas" details={rateFigures(figures)} />
      <Note>Os valores finais dependem do saldo devedor que o outro banco informar.</Note>
    </CreditPage>
  );
}
