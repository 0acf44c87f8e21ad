import { useAnswer } from '@/core/query';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Figures } from '../../kit/Figures';
import { LinkLine } from '../../kit/LinkLine';
import { listPlanCoverages } from '../operations';
import type { DentalPlan } from '../records';
import { showCareNetworkSheet, showCoverage, showRegistration } from './sheets';
import { modalityOf } from './usePlans';

/** What a plan covers, and which company provides it. */
export function PlanContent({ plan }: { plan: DentalPlan }) {
  const query = useAnswer(listPlanCoverages, modalityOf(plan));
  return (
    <>
      <Loaded query={query} isPart empty="left out">
        {(coverages) => (
          <Figures
            sections={[
              {
                title: 'O que o plano cobre',
                rows: coverages.map((each) => ({ label: each.nomeCobertura, onPress: () => showCoverage(each) })),
              },
            ]}
          />
        )}
      </Loaded>
      <CardRows>
        <LinkLine icon="ui-location" label="Rede de atendimento" onPress={showCareNetworkSheet} />
        <LinkLine icon="ui-information" label="Registro ANS" onPress={showRegistration} />
      </CardRows>
    </>
  );
}
