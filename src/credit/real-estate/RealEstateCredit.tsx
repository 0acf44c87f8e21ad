import type { Navigation } from '@/core/navigation';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { ProposalRow } from '@/journeys/tracker/Tracker';
import { CreditPage } from '../shared/CreditPage';
import { listProposals } from './operations';
import { useRealEstateQuery } from './queries';
import { situationView } from './situations';

export default function RealEstateCredit({ navigation }: { navigation: Navigation }) {
  const proposals = useRealEstateQuery(['proposals'], listProposals);
  return (
    <CreditPage heading="Crédito imobiliário">
      <Loaded query={proposals} shapes={1}>
        {(list) =>
          list.length === 0 ? (
            <Message iconName="home" title="Nenhuma proposta ainda" text="As que você fizer aparecem aqui." />
          ) : (
            <CardRows title="Propostas">
              {list.map(({ proposalNumber, simulation, statusText }) => (
                <ProposalRow
                  key={proposalNumber}
                  title={`Proposta ${proposalNumber}`}
                  state={situationView(statusText)}
                  onPress={() =>
                    navigation.navigate('ProposalPhases', {
                      proposalNumber: String(proposalNumber),
                      simulation: String(simulation),
                    })
                  }
                />
              ))}
            </CardRows>
          )
        }
      </Loaded>
    </CreditPage>
  );
}
