/*
 * Frames the pages of a card request with a title, tracked closing and a stepper. The offer
 * determines which steps exist, and pressing an earlier one pops the screens above it.
 */
import type { ComponentProps } from 'react';
import type { Navigation } from '@/core/navigation';
import { Stepper } from '@/design-system/components/timeline/Stepper';
import { FormPage } from '../pages/FormPage';
import { handleClose, type Page } from './events';
import { mountSteps, stepNumberOf } from './flow';
import type { Offer } from './operations';

/**
 * Title and close handler are fixed here, the latter by `page`. Without an `offer` there is no
 * stepper.
 */
interface Props extends Omit<ComponentProps<typeof FormPage>, 'title' | 'onClose'> {
  page: Page;
  offer?: Offer;
  route: { name: string };
  navigation: Navigation;
}

/** Layout of the steps in a request for a new card, with the number of the step. */
export function RequestPage({ page, offer, route, navigation, children, ...form }: Props) {
  // The screen where the card is chosen isn't among the flow's pages, so its index of -1 plus 2
  // makes it step 1.
  return (
    <FormPage title="Pedir cartão" onClose={handleClose(page)} {...form}>
      {offer && renderStepper(stepNumberOf(offer, route.name), mountSteps(offer), (step) => goBackTo(step, offer, navigation))}
      {children}
    </FormPage>
  );
}

/** Earlier steps lie below the current one. */
function goBackTo(step: number, offer: Offer, navigation: Navigation) {
  const { routes } = navigation.getState();
  // With the routes home, CardOnboarding, invoice and confirmation, step 1 gives 3 - 1 = 2 screens
  // to pop. The last match matters because every screen outside the flow, home included, also
  // counts as step 1.
  const above = routes.length - 1 - routes.findLastIndex(({ name }) => stepNumberOf(offer, name) === step);
  // The current step gives 0. A step that isn't on the stack gives index -1, and so the full
  // number of routes; neither may pop anything.
  if (above > 0 && above < routes.length) navigation.pop(above);
}

const renderStepper = (active: number, titles: string[], onStepPress: (step: number) => void) => (
  <Stepper
    compact
    titled
    interactive
    onStepPress={onStepPress}
    activeStepNumber={active}
    currentProcessStepNumber={active}
    steps={titles.map((title) => ({ title }))}
  />
);
