import { ANY, answer } from '@/sandbox';
import { flag } from './format';
import { consultPermissionShareData } from './operations';

export const answers = [
  // The bank asks once, after a first loan, and only those without an account: it knows the least of them.
  answer(
    consultPermissionShareData,
    ({ customer }) => ({
      indicadorPermissaoLinhaCredito: flag(customer.mode === 'NC' && customer.loans.length <= 1),
      codigoTipoFinalidade: 3,
    }),
    { fields: { codigoLinhaCredito: ANY, numeroConvenio: ANY } },
  ),
];
