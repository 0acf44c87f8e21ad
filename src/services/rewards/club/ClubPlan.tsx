import { useState } from 'react';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { ClubPage } from './ClubPage';
import { useClubs } from './clubs';
import { clubFlow } from './flow';
import type { Plan } from './operations';
import { PlanCards } from './PlanCards';

/** Members can change to another plan here. */
export default function ClubPlan(props: FlowProps) {
  const { draft, next } = useFlow(clubFlow, props);
  const query = useClubs();
  const own = draft.current?.codigoClubeBeneficio;
  const [picked, pick] = useState<Plan | undefined>(draft.plan);
  const isOther = picked !== undefined && picked.codigoClubeBeneficio !== own;
  return (
    <ClubPage
      title="Qual plano você quer?"
      footer={<Button label="Continuar" width="auto" disabled={!isOther} onPress={() => void next({ plan: picked })} />}
    >
      <Loaded query={query}>
        {({ listaClube = [] }) => (
          <PlanCards
            plans={listaClube}
            current={own}
            chosen={picked ?? listaClube.find(({ codigoClubeBeneficio }) => codigoClubeBeneficio === own)}
            onChoose={pick}
          />
        )}
      </Loaded>
    </ClubPage>
  );
}
