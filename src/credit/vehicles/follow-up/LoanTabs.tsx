/*
 * Shows the customer's personal loans on one tab, and vehicle proposals and loans on the other.
 * `loadOperations` fetches the loans of both tabs at once and splits them by credit line, while
 * the proposals come from a request of their own. `loans` draws either half, divided into running
 * and ended ones. A message about having nothing appears only when the lists of that tab are known
 * to be empty.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { TabPage } from '@/journeys/pages/TabPage';
import { Tabs } from '@/journeys/pages/Tabs';
import { ProposalRow } from '@/journeys/tracker/Tracker';
import { hasEnded, postListCreditOperations } from '../../contracts/operations';
import { isVehicleCreditLine } from '../../lines/registry';
import { LoanCards } from '../../loans/list/LoanCards';
import { type Tracked, trackingOf } from '../../shared/events';
import { VehicleFinancingConstants as Constants } from '../constants';
import { getListProposals } from '../operations';
import { keyOf } from './proposal';
import { stateView } from './states';

async function loadOperations() {
  // An answer without `listaOperacao` counts as an empty list, so the filters below can rely on an
  // array.
  const { listaOperacao = [] } = await postListCreditOperations({
    numeroContratoOperacao: 0,
    indicadorListarProposta: Constants.S,
  });
  // The two filters are opposites, so each loan lands on exactly one tab. A vehicle line that
  // `isVehicleCreditLine` doesn't recognise would appear among the personal loans.
  return {
    personalLoans: listaOperacao.filter(({ codigoLinhaCredito }) => !isVehicleCreditLine(codigoLinhaCredito)),
    vehicleLoans: listaOperacao.filter(({ codigoLinhaCredito }) => isVehicleCreditLine(codigoLinhaCredito)),
  };
}

/**
 * The position in the `tabs` array at the end of the component, counted from 0. It has to follow
 * if the tabs are reordered.
 */
const VEHICLE_TAB = 1;

/** Loans and proposals load separately, so that one can be shown if the other fails. */
export default function LoanTabs({ navigation }: ScreenProps<Tracked>) {
  const [tab, setTab] = useState(VEHICLE_TAB);
  const operations = useAnswer(loadOperations);
  // A missing list becomes an empty one, so the `length === 0` check for the message below also
  // works when the bank sends no list.
  const proposals = useAnswer(getListProposals, undefined, { select: ({ list = [] }) => list });

  // `kind` is the name of the field to take from the loaded data, so one function serves both tabs
  // and both read the same query.
  const loans = (kind: 'personalLoans' | 'vehicleLoans') => (
    <Loaded query={operations} isPart why={() => Constants.ERROR_SERVER}>
      {({ [kind]: list }) => (
        <>
          <LoanCards title="Em andamento" operations={list.filter((each) => !hasEnded(each))} navigation={navigation} />
          <LoanCards title="Encerrados" operations={list.filter(hasEnded)} navigation={navigation} />
        </>
      )}
    </Loaded>
  );
  // While the loans are loading, or if they failed without data, the optional chain gives
  // undefined. That isn't 0, so nobody is told that they have no loans before this is certain.
  const personal = (
    <TabPage>
      {loans('personalLoans')}
      {operations.data?.personalLoans.length === 0 && (
        <Message iconName="money-note" title="Você não tem empréstimos" text="Os que você contratar aparecem aqui." />
      )}
    </TabPage>
  );
  // The message needs both lists to be loaded and empty. With no vehicle loans but a failed
  // request for proposals, it stays away, because there may be proposals that can't be shown.
  const vehicles = (
    <TabPage
      footer={<Button label="Financiar um veículo" onPress={() => navigation.navigate('VehicleFinancing', trackingOf())} />}
    >
      <LoadedRows title="Propostas" query={proposals} isPart>
        {(proposal) => (
          <ProposalRow
            key={proposal.proposalNumber}
            title={proposal.vehicleName}
            description={`${inReais(proposal.financingValue)} · proposta ${proposal.proposalNumber}`}
            state={stateView(proposal.statusProposal)}
            onPress={() => navigation.navigate('VehicleCreditProposal', { ...keyOf(proposal), ...trackingOf() })}
          />
        )}
      </LoadedRows>
      {loans('vehicleLoans')}
      {proposals.data?.length === 0 && operations.data?.vehicleLoans.length === 0 && (
        <Message iconName="car" title="Você não tem veículos financiados" text="Suas propostas e contratos aparecem aqui." />
      )}
    </TabPage>
  );
  return (
    <ListScreen header="Propostas e contratos">
      <Tabs
        index={tab}
        onChange={setTab}
        tabs={[
          { title: 'Empréstimos', content: personal },
          { title: 'Veículos', content: vehicles },
        ]}
      />
    </ListScreen>
  );
}
