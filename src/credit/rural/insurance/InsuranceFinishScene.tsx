/*
 * Shows the customer a summary of the proposal and sends it to the bank once they confirm. The
 * data comes from the draft that the flow holds and from loadEntries, which asks the bank for the
 * land, the payment date and the included insurance. useAnswer runs that load, and Loaded passes
 * the result on to factsOf and the insurance list. The button calls conclude, which sends the
 * proposal through order and leaves the steps only if that gives a result.
 */
import { withSlashes } from '@/core/date';
import { routeTo } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, writeMoney } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { order } from '@/journeys/order/order';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { ProposalState } from '../codes';
import { requestGetSchedules } from '../due/operations';
import { requestPropertiesList } from '../land/operations';
import { unitOf } from '../land/selection';
import { findState, requestConcludeProposal } from '../operations';
import { type ProposalDraft, ruralFlow } from '../proposal/flow';
import { toProposals } from '../proposal/toProposals';
import { writeQuantity } from '../quantities';
import { RuralPage } from '../RuralPage';
import { loadIncluded } from './checks';

/** What the draft doesn't contain of the customer's entries, and the insurance, which may have been changed on another phone. */
async function loadEntries(draft: ProposalDraft) {
  const { numeroProposta } = draft;
  // The requests don't depend on each other, so they run together, and a rejection of one rejects
  // the whole load. A refused query for the pledge insurance is different: loadIncluded reports it
  // as lacksPledge, and the other entries are still shown.
  const [land, { dataReposicao }, included] = await Promise.all([
    requestPropertiesList({ numeroProposta, numeroVersaoProposta: 1, numeroSequencialItem: 1 }),
    requestGetSchedules({ numeroProposta }),
    loadIncluded(draft),
  ]);
  return { land, dataReposicao, ...included };
}

function factsOf(
  { proposal, orcamentoPadrao, technical }: ProposalDraft,
  { land, dataReposicao }: Awaited<ReturnType<typeof loadEntries>>,
) {
  // One unit serves the areas of all properties. An area of 0 is still written out, because only
  // undefined counts as missing.
  const { name, isWhole } = unitOf(land);
  return [
    ...fact('Financiamento', proposal?.textoDescricaoItem),
    ...(land.listaImovel ?? []).flatMap(({ imovel, valorQuantidadeArea: size }) =>
      fact(imovel.nomeImovel, size !== undefined && `${writeQuantity(size, isWhole)} ${name}`),
    ),
    ...fact('Orçamento', orcamentoPadrao && writeMoney(orcamentoPadrao)),
    ...fact('Assistência técnica', technical?.name),
    ...fact('Data de pagamento', withSlashes(dataReposicao)),
  ];
}

/** The last step. From here the customer sends the proposal to the bank. */
export default function InsuranceFinishScene(props: FlowProps) {
  const { draft } = useFlow(ruralFlow, props);
  const { numeroProposta } = draft;
  // The footer below depends on query.data, so the customer can't conclude before the entries to
  // check have arrived.
  const query = useAnswer(loadEntries, draft);

  async function conclude() {
    const done = await order({
      // The bank concludes each proposal only once.
      repeatable: true,
      send: () => requestConcludeProposal({ numeroProposta }),
      // Decides by the state that the bank has whether the conclusion went through. Only
      // AWAITING_DOCUMENTS proves it; any other state gives undefined.
      lookUp: async () => ((await findState(numeroProposta)) === ProposalState.AWAITING_DOCUMENTS ? { info: '' } : undefined),
    });
    // Without a result the customer stays on this page and no success message appears.
    if (!done) return;
    // Takes the steps off the navigation, so that going back from the documents leads to the
    // proposal list and not into a proposal that can't be changed any more.
    toProposals(props.navigation, routeTo('ProposalDocumentsScene', { numeroProposta }));
    showToast({ message: 'Proposta concluída' });
  }

  return (
    <RuralPage
      progress={95}
      step="Seguros"
      title="Tudo pronto para concluir"
      text="Confira os dados: ao concluir, sua proposta vai para o banco e não dá mais para mudar."
      footer={query.data && <Button label="CONCLUIR PROPOSTA" onPress={() => void conclude()} />}
    >
      <Loaded query={query}>
        {(entries) => (
          <>
            <Details title="Sua proposta" details={factsOf(draft, entries)} />
            <Details
              title="Seguros incluídos"
              details={entries.insurances.map(({ nomeSeguro, valorPremio }) => ({
                label: nomeSeguro,
                value: inReais(valorPremio),
              }))}
            />
            {entries.lacksPledge ? (
              <NotLoaded what="o seguro dos bens em garantia" />
            ) : (
              entries.insurances.length === 0 && <Note>Você não incluiu seguros nesta proposta.</Note>
            )}
          </>
        )}
      </Loaded>
    </RuralPage>
  );
}
