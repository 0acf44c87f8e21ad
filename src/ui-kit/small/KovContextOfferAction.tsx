/*
 * Turns an offer into a button that is labelled with the offer's text and passes the offer on when
 * pressed.
 */
import { ContextOffering } from '@/core/publisher';
import type { Box } from '@/design-system/box';
import { KovButton } from '../basics/KovButton';

export interface KovContextOfferActionProps extends Box {
  primary?: boolean;
  secondary?: boolean;
  /** The bank's offer. Without it nothing is drawn. */
  contextOffer?: Parameters<typeof ContextOffering.onContextOfferingClick>[0];
}

/**
 * Without `primary` the button is secondary.
 */
export function KovContextOfferAction({ contextOffer, primary, secondary, ...props }: KovContextOfferActionProps) {
  // An offer with an empty label draws nothing either.
  if (!contextOffer?.textoLabelContexto) return null;
  return (
    <KovButton
      {...props}
      primary={primary}
      secondary={secondary || !primary}
      title={contextOffer.textoLabelContexto}
      onPress={() => ContextOffering.onContextOfferingClick(contextOffer)}
    />
  );
}
