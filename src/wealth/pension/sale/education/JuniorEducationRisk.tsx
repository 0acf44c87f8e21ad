/*
 * Offers the two covers that protect a child's education: a pension for the child and a lump sum
 * on death. The offers come from the company, or from a fixed pair if it names none, and each one
 * is drawn with a switch and its own simulation. useCovers holds the selected covers and their
 * prices, and writes them to the draft when the customer goes on.
 */
import { useAskedOnce } from '@/core/query';
import type { Cents } from '@/core/text';
import { Money } from '@/core/text';
import { useQuote } from '@/insurance';
import type { FlowProps } from '@/journeys/flow/flow';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { CoverSimulation } from '../covers/CoverSimulation';
import { CoverSwitches, CoversScreen } from '../covers/CoversScreen';
import { type CoverOffer, coversAmong, MINOR_SON, NESTLING } from '../covers/cover';
import { useCovers } from '../covers/useCovers';
import { type SaleDraft, simulationOf } from '../draft';
import { sendAdjustJuniorEvent } from '../events';
import { simulateEducationRisk } from './operations';
import { offeredFor } from './product';

const PENSION = { label: 'Incluir pensão ao menor', description: 'Custeio da educação até 21 ou 24 anos.' };
const LUMP_SUM = {
  label: 'Incluir pecúlio por morte',
  description: 'O pecúlio garante um valor aos beneficiários em caso de falecimento do responsável financeiro.',
};

/** Offered if the company doesn't say which covers there are. Then it hasn't set limits either. */
const COVERS: CoverOffer[] = [{ codigoCobertura: MINOR_SON }, { codigoCobertura: NESTLING }];

/**
 * Two outcomes are enough because coversAmong lets only these two codes through. A third code
 * would need its own words here and its own event in report.
 */
const wordsOf = ({ codigoCobertura }: CoverOffer) => (codigoCobertura === MINOR_SON ? PENSION : LUMP_SUM);

export default function JuniorEducationRisk(props: FlowProps) {
  const quote = useQuote<SaleDraft>(props);
  // Throws if the draft has no simulation, so this step has to come after the one that prices the
  // plan.
  const numeroSimulacao = simulationOf(quote.draft).id;
  const offered = useAskedOnce(() => offeredFor(numeroSimulacao));
  // offeredFor returns a failure as part of its data, so the customer can see the alert and still
  // choose from the fixed covers.
  useErrorAlert(offered.data?.failure);
  // Stays undefined until the answer arrives. Only a missing list is replaced by the fixed pair;
  // an empty list from the company stays empty.
  const offers = offered.data && coversAmong([MINOR_SON, NESTLING], offered.data.listaCoberturaRisco ?? COVERS);
  const covers = useCovers(quote);
  const report = (code: number) =>
    void sendAdjustJuniorEvent(
      quote.draft,
      code === MINOR_SON ? 'KovSegPrevJrEduBTMIncluirPensao' : 'KovSegPrevJrEduBTMIncluirPeculio',
    );

  function drawCover(offer: CoverOffer) {
    const { codigoCobertura } = offer;
    // Amounts are in cents on the screen and in reais in the request, so 15000 is sent as 150.
    const simulate = (textoTipoSimulacao: string, cents: Cents) =>
      simulateEducationRisk({ numeroSimulacao, codigoCobertura, textoTipoSimulacao, valor: Money.reais(cents) });
    return <CoverSimulation offer={offer} covers={covers} simulate={simulate} onType={() => report(codigoCobertura)} />;
  }

  return (
    <CoversScreen quote={quote} covers={covers} offers={{ ...offered, data: offers }}>
      {(list) => (
        <CoverSwitches offers={list} covers={covers} wordsOf={wordsOf} onInclude={report}>
          {drawCover}
        </CoverSwitches>
      )}
    </CoversScreen>
  );
}
