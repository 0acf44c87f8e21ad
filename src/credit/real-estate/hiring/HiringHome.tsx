import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { Loaded } from '@/journeys/pages/Loaded';
import { hasAnswered } from '@/journeys/task/refused';
import { CreditPage } from '../../shared/CreditPage';
import { listProposals } from '../operations';
import type { ProposalSituation } from '../records';
import { hasEnded, situationView } from '../situations';
import { FinancingSummary } from './FinancingSummary';
import { getSimulationValues } from './operations';

const isOpen = ({ statusText }: ProposalSituation) => !hasEnded(situationView(statusText));

/** A simulation that can become a proposal, or already is one. */
export default function HiringHome({ navigation, route }: ScreenProps<{ simulation: string }>) {
  const { simulation } = route.params;
  const query = useAnswer(getSimulationValues, { numeroSimulacao: simulation, numeroProposta: '' });
  const proposals = useAnswer(listProposals);
  const proposal = proposals.data?.find((each) => String(each.simulation) === simulation && isOpen(each));
  const goOn = (proposalNumber = 0) =>
    navigation.navigate('ProposalPhases', { proposalNumber: String(proposalNumber), simulation });

  return (
    <CreditPage
      heading="Contratar financiamento"
      footer={
        // The bank may refuse to list proposals if there are none. After other failures, an open one could be started a second time.
        query.data &&
        hasAnswered(proposals) && (
          <Button label={proposal ? 'Continuar proposta' : 'Preencher proposta'} onPress={() => goOn(proposal?.proposalNumber)} />
        )
      }
    >
      <Loaded what="suas propostas" query={proposals}>
        {() => null}
      </Loaded>
      <Loaded shape="amount" query={query}>
        {(values) => (
          <FinancingSummary
            values={values}
            note="Na proposta você informa o imóvel, quem compra com você e os documentos. Pode parar e continuar depois."
            navigation={navigation}
          />
        )}
      </Loaded>
    </CreditPage>
  );
}
