/*
 * Runs the shared plans step with the operations for homes, and gives it a page to show when there
 * is nothing to offer. That page opens a dialog and repeats its text underneath, so the reason
 * stays readable once the dialog is closed. Its button goes back one screen.
 */
import { useEffect } from 'react';
import { tell } from '@/journeys/asking/ask';
import type { FlowProps } from '@/journeys/flow/flow';
import { Message } from '@/journeys/pages/Message';
import { PlansStep } from '../property/plans/PlansStep';
import { homeOperations } from './operations';

const TAGS = {
  KovSeg_Residencial_BTM_Plano1: 'srpla1',
  KovSeg_Residencial_BTM_Plano2: 'srpla2',
  KovSeg_Residencial_BTM_Plano3: 'srpla3',
  KovSeg_Residencial_BTM_VerPlanoTotal: 'srtot1',
};

const PLAN_TAGS = [TAGS.KovSeg_Residencial_BTM_Plano1, TAGS.KovSeg_Residencial_BTM_Plano2, TAGS.KovSeg_Residencial_BTM_Plano3];

export default function HomePlansScreen(props: FlowProps) {
  return (
    <PlansStep
      {...props}
      operations={homeOperations}
      title="Escolha o seu plano"
      coversScreen="HomeCoversScreen"
      tags={PLAN_TAGS}
      totalPlanTag={TAGS.KovSeg_Residencial_BTM_VerPlanoTotal}
      asksBenefitAddress
      empty={<UnavailableInsurance onBack={() => props.navigation.goBack()} />}
    />
  );
}

const UNAVAILABLE = 'No momento ainda não temos seguro para sua região.';

function UnavailableInsurance({ onBack }: { onBack(): void }) {
  // The empty dependency list ties the dialog to the page's appearance. Without it, the dialog
  // would open again after every render.
  useEffect(
    () =>
      tell({
        title: 'Seguro Indisponível',
        text: UNAVAILABLE,
        yes: 'OK',
      }),
    [],
  );
  return (
    <Message
      iconName="ui-home"
      title="Seguro Indisponível"
      text={UNAVAILABLE}
      action={{ label: 'Voltar aos dados do imóvel', onPress: onBack }}
    />
  );
}
