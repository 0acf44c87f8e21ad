/*
 * Answers the property calls from contacts kept with the customer's records, by proposal number.
 * Registering also creates the proposal if needed and completes its property phase.
 */
import { ANY, answer, type Customer, refuse } from '@/sandbox';
import { faseList, stateList } from '../constants';
import { createProposal, findProposal, setPhase } from '../register/sandbox';
import { getProperty, type PropertyContact, registerProperty } from './operations';

const contactsOf = ({ records }: Customer) => records('home contacts', (): Record<number, PropertyContact> => ({}));

export const answers = [
  answer(getProperty, ({ customer, body }) => {
    const { number } = findProposal(customer, body.numeroProposta);
    // A proposal without a contact is answered with its number alone.
    return contactsOf(customer)[number] ?? { proposalNumber: String(number) };
  }),
  answer(
    registerProperty,
    ({ bank, customer, body }) => {
      const { numeroProposta, nomeContato, telefoneContato, possuiGaragem, numeroSimulacao } = body;
      // Checked before anything is created, so a refused contact leaves no proposal behind. The
      // phone number must be 10 or 11 bare digits.
      if (!nomeContato.trim() || !/^\d{10,11}$/.test(telefoneContato)) throw refuse(422, 'Contato inválido');
      // "0" becomes the number 0, which is falsy, so it leads to a new proposal.
      const proposal = Number(numeroProposta)
        ? findProposal(customer, numeroProposta)
        : createProposal(bank, customer, numeroSimulacao);
      const proposalNumber = String(proposal.number);
      contactsOf(customer)[proposal.number] = {
        proposalNumber,
        hasParking: possuiGaragem ? 'S' : 'N',
        contactName: nomeContato,
        contactPhone: telefoneContato,
      };
      setPhase(proposal, faseList.PROPERTY, stateList.COMPLETED);
      return { numeroProposta: proposalNumber };
    },
    { fields: { numeroProposta: ANY, possuiGaragem: ANY, numeroSimulacao: ANY } },
  ),
];
