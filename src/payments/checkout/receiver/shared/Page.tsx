import type { ComponentProps } from 'react';
import { CheckoutPage } from '../../shared/CheckoutPage';
import { TrackedButton } from '../../shared/TrackedButton';
import { TRACKED, TrackerContext } from '../../shared/tracking';

/** The checkout's frame, which also reports presses on its buttons. */
export const Page = (props: ComponentProps<typeof CheckoutPage>) => (
  <TrackerContext value={TRACKED}>
    <CheckoutPage {...props} />
  </TrackerContext>
);

/** A button below a list, which reports presses. */
export const ListButton = (props: ComponentProps<typeof TrackedButton>) => (
  <TrackerContext value={TRACKED}>
    <TrackedButton {...props} />
  </TrackerContext>
);
