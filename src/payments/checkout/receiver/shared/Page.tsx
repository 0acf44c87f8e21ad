import type { ComponentProps } from 'react';
import { Page as CheckoutPage } from '../../shared/Page';
import { TrackedButton } from '../../shared/TrackedButton';
import { TRACKED, TrackerContext } from '../../shared/tracking';

/** The checkout's frame, with the touches of its buttons reported. */
export const Page = (props: ComponentProps<typeof CheckoutPage>) => (
  <TrackerContext value={TRACKED}>
    <CheckoutPage {...props} />
  </TrackerContext>
);

/** The same for the button under a list, which has a frame of its own. */
export const ListButton = (props: ComponentProps<typeof TrackedButton>) => (
  <TrackerContext value={TRACKED}>
    <TrackedButton {...props} />
  </TrackerContext>
);
