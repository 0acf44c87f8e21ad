import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { Loaded } from '@/journeys/pages/Loaded';
import { ProposalStateCard, ProposalSteps } from '@/journeys/tracker/Tracker';
import { CreditPage } from '../../shared/CreditPage';
import { updateState } from '../../shared/updateState';
import { openPhase, type ProposalParams } from './openPhase';
import { askToCancel, useProposal } from './proposal';

/**
 * The phases of a proposal and what is still missing. Without a proposal number, completing the first phase creates the proposal.
 */
export default function ProposalPhases({ navigation, route }: ScreenProps<Partial<ProposalParams>>) {
  const { simulation = '', proposalNumber = '0' } = route.params;
  const hasBegun = Number(proposalNumber) > 0;
  const query = useProposal(proposalNumber);

  const { items = [], isReady, outcome } = query.data ?? {};
  const isWaiting = outcome?.tone === 'waiting' || (!outcome && items.some(({ state }) => state.tone === 'waiting'));
  const subtitle = hasBegun ? 'Continue sua proposta' : 'Preencha sua proposta';
  const params = { proposalNumber, simulation };
  const steps = items.map(({ nextScreen, faseStateCode, ...item }) => ({
    ...item,
    onPress: () => openPhase(nextScreen, params, navigation, faseStateCode),
  }));
  const next = outcome || isReady ? undefined : steps.find(({ state: { tone } }) => tone === 'to do' || tone === 'returned');

  return (
    <CreditPage
      heading={hasBegun ? `Proposta ${proposalNumber}` : 'Crédito imobiliário'}
      title={outcome ? undefined : isReady ? 'Tudo pronto para contratar' : subtitle}
      footer={
        query.data && (
          <>
            {next && <Button label={`Ir para ${next.title}`} onPress={next.onPress} />}
            {isReady && !outcome && (
              <Button
                label="Ver termos e condições"
                onPress={() => navigation.navigate('DeclarationsAndAuthorizations', { proposalNumber })}
              />
            )}
            {isWaiting && <Button label={updateState.label} kind="secondary" onPress={() => void updateState.run()} />}
            {hasBegun && !outcome?.action && (
              <Button label="Cancelar proposta" kind="transparent" onPress={() => void askToCancel(proposalNumber, navigation)} />
            )}
            {outcome?.action && <Button label={outcome.action.label} onPress={() => outcome.action?.run(navigation)} />}
          </>
        )
      }
    >
      <Loaded query={query}>
        {() => (outcome ? <ProposalStateCard state={outcome} /> : <ProposalSteps steps={steps} next={next} />)}
      </Loaded>
    </CreditPage>
  );
}
