/*
 * Shows the shared contacts step with this product's title and its own handler for incomplete
 * fields.
 */
import type { FlowProps } from '@/journeys/flow/flow';
import ContactsStep from '../quote/contacts/ContactsStep';
import { tellAllFields } from './tellAllFields';

export default function AddressListScreen(props: FlowProps) {
  return <ContactsStep {...props} title="Como falamos com quem paga?" onIncomplete={tellAllFields} />;
}
