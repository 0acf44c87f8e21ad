/*
 * Puts the loan entry in the sandbox menu and answers the request for active offers. The answer is
 * worked out from the customer's own credit lines on each call, at the bank clock's time.
 */
import { answer, checkArrears, type MenuEntry } from '@/sandbox';
import { isOfFamily } from '../lines/registry';
import { linesOf, recordOf } from '../lines/sandbox';
import { listarOfertaAtivaCliente } from './operations';

export const menu: MenuEntry[] = [
  {
    group: 'Empréstimos',
    place: 5,
    text: 'Contratar empréstimo',
    description: 'Simule e contrate',
    screen: 'CentralCreditAccountHolderLoanOptions',
    kinds: ['PF', 'YOUTH', 'NC'],
  },
];

export const answers = [
  // In the sandbox, only joint accounts get offers.
  answer(listarOfertaAtivaCliente, ({ customer, bank }) => {
    checkArrears(customer, bank.clock.now());
    const lines = customer.users.length > 1 && !customer.hasObjectedToOffers ? linesOf(customer) : [];
    const listaDetalhadaOfertaAgrupada = lines.flatMap((each) => {
      const line = recordOf(each, customer, bank.clock.now());
      // flatMap drops empty arrays, so a line with a zero or absent limit makes no offer.
      if (!line.valorLimiteDisponivel) return [];
      // Renewal is tested first, so it wins for a line that would match both tests; a line that
      // matches neither is dropped.
      if (isOfFamily(line, 'renewal')) return { ...line, codigoTipoOferta: 2, nomeTipoOferta: 'Renove seu crédito' };
      return isOfFamily(line, 'new loan', 'payroll') ? { ...line, codigoTipoOferta: 1, nomeTipoOferta: 'Crédito novo' } : [];
    });
    return { quantidadeOferta: listaDetalhadaOfertaAgrupada.length, listaDetalhadaOfertaAgrupada };
  }),
];
