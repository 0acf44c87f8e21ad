import { ANY, answer } from '@/sandbox';
import { isRenewable } from '../lines/registry';
import { flag } from './format';
import { consultPermissionShareData } from './operations';

export const answers = [
  // The bank asks those without an account, of whom it knows the least, and those who take its largest loan.
  answer(
    consultPermissionShareData,
    ({ customer, body }) => ({
      indicadorPermissaoLinhaCredito: flag(customer.mode === 'NC' || isRenewable(body)),
      codigoTipoFinalidade: 3,
    }),
    { fields: { codigoLinhaCredito: ANY, numeroConvenio: ANY } },
  ),
];
