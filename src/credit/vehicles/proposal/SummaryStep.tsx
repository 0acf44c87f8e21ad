import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Title } from '@/design-system/components/text/Title';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { ReadAndAccept } from '@/journeys/terms/ReadAndAccept';
import { generalClauses } from '../clauses';
import { VehicleFinancingTexts } from '../constants';
import { financingFacts, trackingFor } from '../figures';
import { getListProposals, postProposal } from '../operations';
import { showTerms } from '../sheets';
import { conditionsOf, vehicleFlow } from './flow';
import { nameOf, vehicleOf } from './pickers';

export default function SummaryStep(props: FlowProps) {
  const { navigation } = props;
  const { draft, finish } = useFlow(vehicleFlow, props);
  const { option, simulationNumber, debits } = draft;
  if (!option || !simulationNumber || !debits) return null;
  const conditions = conditionsOf(draft);
  const proposal = {
    ...conditions,
    simulationNumber,
    debits,
    vehicle: vehicleOf(draft.vehicle),
    installmentAmount: option.number,
  };

  async function send() {
    const done = await sign({
      title: `Enviar proposta para ${nameOf(draft.vehicle)}`,
      leave: () => finish('VehicleCreditAccompanyProposal', {}, trackingFor(draft)),
      send: (password) => postProposal(proposal, password),
      lookUp: async () => (await getListProposals()).list?.find((each) => each.simulationNumber === simulationNumber),
    });
    if (!done) return;
    finish('VehicleCreditResult', { isSent: true }, { sent: 'proposal', proposal: done.answer, ...trackingFor(draft) });
  }
  return (
    <ReadAndAccept
      header="Resumo da proposta"
      query={{ data: draft, error: null, refetch() {} }}
      documentsOf={() => [generalClauses(draft, navigation)]}
      agreement="Li as cláusulas e concordo com elas"
      signLabel="Enviar proposta"
      onSign={() => void send()}
    >
      {() => (
        <>
          <Title size="large">{nameOf(draft.vehicle)}</Title>
          <Details details={financingFacts(conditions, option)} />
          <LinkNavigation label={VehicleFinancingTexts.TERMS_CONDITIONS} onPress={() => void showTerms()} />
        </>
      )}
    </ReadAndAccept>
  );
}
