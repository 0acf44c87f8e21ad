/*
 * Draws the common frame of the payer's screens and hands the charge to their content. The charge
 * is looked up from the checkout's draft, and closing is left to the checkout.
 */
import type { ReactNode } from 'react';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer, type ScreenContainerPropsType } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { KOV_PAY_TITLE } from '../shared/codes';
import type { Solicitation } from './operations';
import { type Checkout, useSolicitation } from './useCheckout';

interface Props extends Omit<ScreenContainerPropsType, 'header' | 'children'> {
  checkout: Checkout;
  title?: string;
  /**
   * A function and not plain nodes, so that the content gets a charge that has been loaded.
   */
  children(request: Solicitation): ReactNode;
}

/** The frame for all screens of the payer. It loads the charge. */
export function CheckoutScreen({ checkout, title = KOV_PAY_TITLE, children, ...frame }: Props) {
  const query = useSolicitation(checkout.draft);
  // Title and close button are outside of the loading part and remain usable while the charge is
  // missing.
  return (
    <ScreenContainer {...frame} header={<NavbarHeader title={title} onClose={checkout.close} />}>
      <Loaded query={query}>{children}</Loaded>
    </ScreenContainer>
  );
}
