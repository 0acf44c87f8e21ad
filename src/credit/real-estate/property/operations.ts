/*
 * Defines the calls that read and register the contact for a property. Registering also creates
 * the proposal when the number is "0", so its answer carries the proposal's number for the caller
 * to continue with.
 */
import { gateway } from '@/core/request';
import { record } from '../record';

const imb = gateway('imb');

/** The person whom the bank calls to visit the property. */
export const PropertyContact = record({
  proposalNumber: ['proposalNumber', ''],
  hasParking: ['hasParking', ''],
  contactName: ['contactName', ''],
  contactPhone: ['contactPhone', ''],
});
export type PropertyContact = ReturnType<typeof PropertyContact>;
export const getProperty = imb.post<{ numeroProposta: string }, PropertyContact>('v1/propostas/imovel/consultar', {
  read: PropertyContact,
});

/**
 * The bank calls the number `numeroProposta` here, while the answer of `getProperty` already has
 * it as `proposalNumber`.
 */
export const ProposalNumberResult = record({ proposalNumber: ['numeroProposta', ''] });
export type ProposalNumberResult = ReturnType<typeof ProposalNumberResult>;

export interface Registration {
  /** "0" creates a new proposal. */
  numeroProposta: string;
  nomeContato: string;
  /** Digits only. */
  telefoneContato: string;
  possuiGaragem: boolean;
  numeroSimulacao: string;
}
export const registerProperty = imb.post<Registration, ProposalNumberResult, { numeroProposta?: string }>(
  'v1/propostas/imovel/registrar',
  { changes: true, empty: 'Os dados do imóvel não foram confirmados.', read: ProposalNumberResult },
);
