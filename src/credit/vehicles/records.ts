import type { Debits } from '../authorisation/debits';
import type { Seller } from '../shared/seller/seller';

// The vehicle system uses reais, and dates as "DD.MM.YYYY".

export interface Listed {
  list?: { id: number; description: string }[];
}

export interface Vehicle {
  category: string;
  yearManufacture: string;
  modelYear: string;
  manufacture: string;
  model: string;
  uf: string;
}

/** What the customer asks for. */
export interface Conditions {
  isNewVehicle: boolean;
  vehicleValue: number;
  financingValue: number;
  firstDueDate: string;
  /** Months without an instalment. 1 is January. */
  monthsJumps?: number[];
}

/** What is financed besides the vehicle. */
export interface OtherCosts {
  serviceValue: number;
  valueExpense: number;
  tariffValue: number;
  /** Insurance. */
  safeValue: number;
}

/** A possible number of instalments and its cost. */
export interface InstallmentOption {
  number: number;
  value: number;
  annualInterestRate: number;
  monthlyInterestRate: number;
  monthlyIofValue: number;
  lastDueDate: string;
  cet: number;
}

export interface Simulation {
  simulationNumber: number;
  /** Fields that are zero may be missing. */
  list?: Partial<InstallmentOption>[];
}

export interface NewProposal extends Conditions {
  simulationNumber: number;
  vehicle: Vehicle;
  installmentAmount: number;
  debits: Debits;
}

export interface ProposalKey {
  proposalNumber: number;
}

export interface Proposal extends ProposalKey {
  statusProposal: number;
  simulationNumber: number;
  vehicleName: string;
  financingValue: number;
}

export interface ProposalDetails extends Proposal, Conditions, OtherCosts {
  labelUF: string;
  installment: InstallmentOption;
  /** The documents that the bank still needs. */
  documentResend?: DocumentRequest;
  /** The invoice's access key, once the customer has confirmed it. */
  noteNumber?: string;
  /** The reason why the bank has returned or refused something. */
  reason?: string;
}

export type DocumentRequest = 'NF' | 'ATPV' | 'CRV' | 'NF_ATPV' | 'NF_CRV';

export interface StatusEntry {
  id?: number;
  code: number;
  date: string;
  reason?: string;
}

export interface ProposalData {
  /** Newest first. */
  status?: StatusEntry[];
  details: ProposalDetails;
  seller?: Seller;
  /** The instalments as calculated today, if they differ from the simulation. */
  recalculation?: InstallmentOption;
}

export interface CetRequest extends OtherCosts {
  releasedValue: number;
  taxValue: number;
  installmentValue: number;
  installmentAmount: number;
  cet: number;
}
export interface InformationCET {
  totalFinanced?: number;
  totalInstallments?: number;
  components?: { description: string; value: number; percentage: number }[];
}

export interface Pdf {
  /** In Base64. */
  content: string;
  mimeType: string;
}
