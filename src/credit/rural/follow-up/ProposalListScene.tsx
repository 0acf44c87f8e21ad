import { useEffect, useRef } from 'react';
import { KovBundleNavigation } from '@/core/bundles';
import { KovError } from '@/core/errors';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { beginFunding } from '../funding/flow';
import { ALL_ACTIVITIES, requestClientIsHabilited, requestLoansList } from '../operations';
import { RuralPage } from '../RuralPage';
import { DeletableProposal } from './DeletableProposal';
import { usePendingDeletions } from './deletions';
import { openFromList } from './openFromList';

const notEnabled = new KovError('Não foi possível atender sua solicitação. Procure sua agência.', { nothingDone: true });

const leave = () => KovBundleNavigation.closeBundle();

interface Params {
  /** For customers who have been told to look here for a request. If the list can't be loaded, it stays open and waits. */
  mustStay?: boolean;
}

/** First screen of the rural credit area: the customer's proposals, and a button for a new one. */
export default function ProposalListScene({ navigation, route }: ScreenProps<Params | undefined>) {
  const enabling = useAnswer(requestClientIsHabilited, { codigoCliente: KovUser.mci });
  const isEnabled = enabling.data;
  useErrorAlert(isEnabled === false ? notEnabled : null, { leave });

  return (
    <RuralPage footer={isEnabled && <Button label="Pedir novo custeio" onPress={() => beginFunding(navigation)} />}>
      <Loaded query={enabling}>{() => (isEnabled ? <Proposals navigation={navigation} {...route.params} /> : null)}</Loaded>
    </RuralPage>
  );
}

function Proposals({ navigation, mustStay = false }: Params & { navigation: Navigation }) {
  const list = useAnswer(requestLoansList, { codigoCliente: KovUser.mci, codigoAtividade: ALL_ACTIVITIES });
  const { data, error } = list;
  /** The list may reload while it is below other screens. An error must then not close the customer's current step. */
  const stays = useRef(mustStay);
  useEffect(() => {
    if (data) stays.current = true;
  }, [data]);
  useErrorAlert(stays.current ? null : error, { leave });
  const deleted = usePendingDeletions();

  return (
    <Loaded query={stays.current ? list : { ...list, error: null }}>
      {(all) => {
        const proposals = all.filter(({ numeroProposta }) => !deleted[numeroProposta]);
        return (
          <CardRows
            title="Propostas e operações"
            empty={{
              iconName: 'files',
              title: 'Nenhuma proposta ainda',
              text: 'Peça um custeio para sua lavoura ou seu rebanho.',
            }}
          >
            {proposals.map((proposal) => (
              <DeletableProposal
                key={proposal.numeroProposta}
                proposal={proposal}
                onPress={() => void openFromList(proposal, navigation)}
              />
            ))}
          </CardRows>
        );
      }}
    </Loaded>
  );
}
