import type { ComponentProps } from 'react';
import { Stepper } from '@/design-system/components/timeline/Stepper';
import { FormPage } from '../pages/FormPage';
import { handleClose, type Page } from './events';
import { mountSteps, stepNumberOf } from './flow';
import type { Offer } from './operations';

interface Props extends Omit<ComponentProps<typeof FormPage>, 'title' | 'onClose'> {
  page: Page;
  offer?: Offer;
  route: { name: string };
}

/** Layout of the steps in a request for a new card, with the number of the step. */
export function RequestPage({ page, offer, route, children, ...form }: Props) {
  return (
    <FormPage title="Pedir cartão" onClose={handleClose(page)} {...form}>
      {offer && renderStepper(stepNumberOf(offer, route.name), mountSteps(offer))}
      {children}
    </FormPage>
  );
}

const renderStepper = (active: number, titles: string[]) => (
  <Stepper
    compact
    titled
    interactive
    activeStepNumber={active}
    currentProcessStepNumber={active}
    steps={titles.map((title) => ({ title }))}
  />
);
