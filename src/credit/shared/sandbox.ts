import { flag } from '@/core/text';
import { ANY, answer } from '@/sandbox';
import { isRenewable } from '../lines/registry';
import { consultPermissionShareData } from './operations';

export const answers = [
  // The sandbox invites customers without an account, since the bank knows little about them, and those who take its largest
  // loan.
  answer(
    consultPermissionShareData,
    ({ customer, body }) => ({
      indicadorPermissaoLinhaCredito: flag(customer.mode === 'NC' || isRenewable(body)),
      codigoTipoFinalidade: 3,
    }),
    { fields: { codigoLinhaCredito: ANY, numeroConvenio: ANY } },
  ),
];
