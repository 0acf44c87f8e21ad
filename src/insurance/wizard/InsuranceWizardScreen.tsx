/*
 * Fetches a wizard's description and then draws whichever of its screens is current. The stores
 * from `useWizardStores` hold the answers and the position, the form checks the input, and the
 * footer buttons connect the two by submitting the form before they pass the press on. Changing
 * the screen's id remounts the container, so form state doesn't leak into the next step.
 */
import { useRef } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { FormCore } from '@/design-system/form';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { useBack } from '@/journeys/flow/useBack';
import { LoadingScreen } from '@/journeys/pages/LoadingScreen';
import { Items } from '@/templates';
import { closeInsuranceFlow } from '../kit/exits';
import { FooterStyle } from '../quote/served/template';
import { WizardContext, wizardTypes } from './components';
import type { Questionnaire } from './description';
import { fetchWizard, type WizardKey } from './operations';
import { useWizardStores } from './useWizardStores';

/** A form with several screens, which are all described by the insurer's server. */
export default function InsuranceWizardScreen({ route }: ScreenProps<WizardKey>) {
  const { proposalId, journey } = route.params;
  const query = useAskedOnce(() => fetchWizard({ proposalId, journey }), { of: [proposalId, journey] });
  // `Wizard` mounts only once the data is there, so its stores never start without questionnaires.
  if (query.data) return <Wizard wizard={{ proposalId, journey }} {...query.data} />;
  return <LoadingScreen query={query} title="Seguro" onClose={closeInsuranceFlow} />;
}

interface WizardProps {
  wizard: WizardKey;
  questionnaires: Questionnaire[];
}

function Wizard({ wizard, questionnaires }: WizardProps) {
  // The footer lies outside `ScreenForm`, so its buttons reach the form through this ref.
  const form = useRef<FormCore>(null);
  const { screen, isFirst, context, goBack, press } = useWizardStores(wizard, questionnaires);
  // Back on the first screen leaves the flow, because there is no earlier entry to return to.
  useBack(() => (isFirst ? closeInsuranceFlow() : goBack()));
  const buttons = screen.components.filter(({ type }) => type === 'button');
  return (
    <ScreenContainer
      key={screen.id}
      header={<NavbarHeader title={screen.title ?? 'Seguro'} onClose={closeInsuranceFlow} />}
      footer={buttons.map((button) => (
        <Button
          key={button.id}
          label={button.title ?? 'AVANÇAR'}
          disabled={button.props?.disabled ?? button.disabled}
          debounceTime={500}
          kind={FooterStyle.find((kind) => kind === button.props?.kind)}
          onPress={() => {
            // A button that closes without sending anything skips the form, so incomplete answers
            // don't hold the customer back. One with `sends: 'order'` still has to pass it.
            const leaves = button.route?.type === 'closeModule' && !button.route.sends;
            if (leaves || form.current?.submit()) void press(button);
          }}
        />
      ))}
    >
      <ScreenForm ref={form}>
        <WizardContext value={context}>
          <Items items={screen.components} types={wizardTypes} />
        </WizardContext>
      </ScreenForm>
    </ScreenContainer>
  );
}
