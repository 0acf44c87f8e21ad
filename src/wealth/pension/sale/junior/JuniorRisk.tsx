/*
 * Offers the covers for a junior plan and tells the server which one was picked. Eligibility is
 * asked once on arrival, and the server's selection is cleared in the same step. From then on the
 * choice lives in the set of included covers, from which the code, the offer and the request are
 * derived. Simulating a contribution only informs the customer; the selection is sent when they go
 * on, and the sale proceeds only after that succeeded.
 */
import { useAskedOnce } from '@/core/query';
import { type Cents, isNo, Money } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { useQuote } from '@/insurance';
import type { FlowProps } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { CoverSimulation } from '../covers/CoverSimulation';
import { CoversScreen } from '../covers/CoversScreen';
import { type CoverOffer, coverTitle, MINOR_SON, NESTLING } from '../covers/cover';
import { useCovers } from '../covers/useCovers';
import { type SaleDraft, simulationOf } from '../draft';
import { postChooseRiskJunior, postSelectJuniorRisk, postSimulateRiskJunior } from './operations';

const NO_COVER = 0;

const COVERS: CoverOffer[] = [
  {
    codigoCobertura: MINOR_SON,
    textoDescricao: 'Uma pensão para a criança, se você faltar.',
    valorMinimoContribuicaoRisco: 10,
  },
  {
    codigoCobertura: NESTLING,
    textoDescricao: 'Um valor único para a família, se você faltar.',
    valorMinimoContribuicaoRisco: 10,
  },
];

/**
 * Returns all covers, unless the customer can't have any. Also deselects the one that the server may remember from an earlier
 * visit.
 */
async function eligibleCovers(numeroIdentificarSimulacao: number): Promise<CoverOffer[]> {
  const { listaEletivo = [], quantidadeListaEletivo } = await postChooseRiskJunior({
    numeroIdentificarSimulacao,
  });
  // Runs before the covers are shown. If this or the request above fails, the query fails as a
  // whole, and the error alert leads the customer back.
  await postSelectJuniorRisk({ numeroIdentificarSimulacao, numeroIdentificarTipoBeneficio: NO_COVER });
  const refused = listaEletivo.filter(({ codigoEletivo }) => isNo(codigoEletivo)).length;
  // With two entries and two refusals no cover is offered. With one refusal both are, since the
  // answer doesn't tell which one was refused. An empty list with a count of 0 also gives no
  // covers.
  return refused === quantidadeListaEletivo ? [] : COVERS;
}

/** The customer can choose one cover, or none. */
export default function JuniorRisk(props: FlowProps) {
  const quote = useQuote<SaleDraft>(props);
  const { id } = simulationOf(quote.draft);
  const offers = useAskedOnce(() => eligibleCovers(id));
  // The error is dealt with here, which is why the covers screen below gets `error: null`.
  useErrorAlert(offers.error, { leave: props.navigation.goBack });
  const covers = useCovers(quote);
  // Picking an option replaces the whole set, so the first key is the only choice made here. An
  // empty set gives 0, which also stands for the option without protection.
  const [code = NO_COVER] = covers.included.keys();
  const chosen = offers.data?.find(({ codigoCobertura }) => codigoCobertura === code);
  const ofBenefit = { numeroIdentificarSimulacao: id, numeroIdentificarTipoBeneficio: code };

  // The kind isn't needed, as the code is already part of `ofBenefit`.
  async function simulate(_kind: string, cents: Cents) {
    const { valorContribuicao, ...rest } = await postSimulateRiskJunior({
      ...ofBenefit,
      valorContribuicaoRisco: Money.reais(cents),
    });
    // The answer calls the contribution `valorContribuicao`. It is renamed to the field that the
    // cover simulation gets.
    return { ...rest, valorContribuicaoRisco: valorContribuicao };
  }

  async function goOn() {
    // Also sent for "no cover", with code 0, so that a cover picked before doesn't remain on the
    // server. The `true` marks success, because the answer itself may be empty.
    if (await run(() => postSelectJuniorRisk(ofBenefit).then(() => true), { leave: props.navigation.goBack })) covers.goOn();
  }

  return (
    <CoversScreen quote={quote} covers={covers} offers={{ ...offers, error: null }} onNext={() => void goOn()}>
      {(list) => (
        <>
          <RadioButtonGroup
            accessibilityLabel="Proteção"
            options={[
              ...list.map(({ codigoCobertura: each, textoDescricao }) => ({
                id: String(each),
                label: coverTitle(each),
                description: textoDescricao,
              })),
              { id: String(NO_COVER), label: 'Sem proteção' },
            ]}
            selectedId={String(code)}
            onSelect={(picked) => covers.include(Number(picked) === NO_COVER ? [] : [Number(picked)])}
          />
          {chosen && <CoverSimulation key={code} onlyByContribution offer={chosen} covers={covers} simulate={simulate} />}
        </>
      )}
    </CoversScreen>
  );
}
