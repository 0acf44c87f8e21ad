import type { Option } from '@/design-system/components/choice/options';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { sendAdjustEvent } from '../../kit/tags';

/** The plan that insurers recommend is always the second one. */
export const defaultOffer = <T,>(offers: T[]): T | undefined => offers[1] ?? offers[0];

interface Props {
  offers: Option[];
  selectedId?: string;
  /** The prices belong to earlier choices, because the new ones are still loading. */
  isStale?: boolean;
  /** Analytics tokens for choosing each plan, in the plans' order. */
  tags?: string[];
  onSelect(id: string): void;
}

/** The plans one below the other, so that their prices can be compared. */
export function OfferCards({ offers, selectedId, isStale, tags, onSelect }: Props) {
  const options = isStale ? offers.map((offer) => ({ ...offer, value: '…' })) : offers;
  function select(id: string) {
    sendAdjustEvent(tags?.[offers.findIndex((offer) => offer.id === id)]);
    onSelect(id);
  }
  return <RadioButtonGroup accessibilityLabel="Planos" options={options} selectedId={selectedId} onSelect={select} />;
}
