import type { Navigation, ScreenProps } from '@/core/navigation';
import type { Tracked } from '../../shared/events';
import type { Seller } from '../../shared/seller/seller';
import { VehicleFinancingConstants } from '../constants';
import { trackingFor } from '../figures';
import type { ProposalDetails } from '../records';
import { type DocumentStep, stepsOf } from './documents';

export type PaperProps = ScreenProps<DocumentStep & { proposal: ProposalDetails; seller?: Seller } & Tracked>;

/** The first screen for sending documents. For invoices, the access key is read before the file is added. */
export function openPapers(proposal: ProposalDetails, navigation: Navigation, how: 'navigate' | 'replace' = 'navigate') {
  const [step] = stepsOf(proposal.documentResend ?? VehicleFinancingConstants.NF);
  const name = step.documentType || proposal.noteNumber ? 'VehicleCreditSendDocuments' : 'VehicleCreditInvoiceReading';
  navigation[how](name, { ...step, proposal, ...trackingFor(proposal) });
}
