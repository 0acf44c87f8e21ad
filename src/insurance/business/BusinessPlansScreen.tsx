/*
 * Lets the company choose a plan, and holds what the shared plans step needs for the business
 * product. The step receives the query that lists the plans, the function that saves the term, the
 * screen for adjusting covers and a fallback for addresses without insurance. The link to the
 * assistance manual is passed as a child.
 */
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { openStoredDocument } from '../kit/documents';
import { LinkLine } from '../kit/LinkLine';
import { PlansStep } from '../property/plans/PlansStep';
import type { Locator } from '../property/records';
import { businessOperations, getPlans } from './operations';
import { TagNames } from './tags';
import { setValidaty } from './validity';

/**
 * A relative path in spite of the name. It is handed as it is to openStoredDocument.
 */
const PublicURL = { MANUAL_ASSISTENCIAS: 'manual-assistencia/empresarial/manual-assistencias.pdf' };
const PLAN_TAGS = [TagNames.kovSegEmpresarialBTMPlano1, TagNames.kovSegEmpresarialBTMPlano2, TagNames.kovSegEmpresarialBTMPlano3];

/**
 * Renames the locator's field to the one that the operation expects.
 */
const listPlans = ({ textoLocalizarCotacao }: Locator) => getPlans({ localizadorDaCotacao: textoLocalizarCotacao });

export default function BusinessPlansScreen(props: FlowProps) {
  const openManual = () => openStoredDocument(PublicURL.MANUAL_ASSISTENCIAS, 'Manual de assistências', props.navigation);
  return (
    <PlansStep
      {...props}
      operations={businessOperations}
      listPlans={listPlans}
      title="Escolha o plano da empresa"
      coversScreen="BusinessCoversScreen"
      tags={PLAN_TAGS}
      saveTerm={setValidaty}
      empty={{ iconName: 'building', title: 'Ainda não temos seguro para este endereço', action: talkToUs }}
    >
      <CardRows>
        <LinkLine icon="file-document" label="Manual de assistências" onPress={openManual} />
      </CardRows>
    </PlansStep>
  );
}
