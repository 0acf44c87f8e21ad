import { routeTo } from '@/core/navigation';
import { inReais } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { order } from '@/journeys/order/order';
import { Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { ProposalState } from '../codes';
import { findState, requestConcludeProposal } from '../operations';
import { ruralFlow } from '../proposal/flow';
import { toProposals } from '../proposal/toProposals';
import { RuralPage } from '../RuralPage';
import { includedIn } from './includedIn';

/** The last step. From here the customer sends the proposal to the bank. */
export default function InsuranceFinishScene(props: FlowProps) {
  const { draft } = useFlow(ruralFlow, props);
  const { numeroProposta } = draft;
  const insurances = includedIn(draft);

  async function conclude() {
    const done = await order({
      // The bank concludes each proposal only once.
      repeatable: true,
      send: () => requestConcludeProposal({ numeroProposta }),
      lookUp: async () => ((await findState(numeroProposta)) === ProposalState.AWAITING_DOCUMENTS ? { info: '' } : undefined),
    });
    if (!done) return;
    toProposals(props.navigation, routeTo('ProposalDocumentsScene', { numeroProposta }));
    showToast({ message: 'Proposta concluída' });
  }

  return (
    <RuralPage
      progress={95}
      step="Seguros"
      title="Tudo pronto para concluir"
      text="Ao concluir, sua proposta vai para o banco e você envia os documentos. Depois disso não dá para mudar os dados."
      footer={<Button label="CONCLUIR PROPOSTA" onPress={() => void conclude()} />}
    >
      <Details
        title="Seguros incluídos"
        details={insurances.map(({ nomeSeguro, valorPremio }) => ({
          label: nomeSeguro,
          value: inReais(valorPremio),
        }))}
      />
      {insurances.length === 0 && <Note>Você não incluiu seguros nesta proposta.</Note>}
    </RuralPage>
  );
}
