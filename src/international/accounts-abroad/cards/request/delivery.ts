import type { Rotulos } from '../../labels/own';
import type { Address } from '../operations';

/** The one that costs a fee. */
export const URGENT = 2;
export const URGENT_FEE = 'USD 50.00';

/** The two types of delivery, with their fee. Only the bank's dictionary tells how long they take. */
export function deliveries(rotulos: Partial<Rotulos> = {}, address: Address = {}) {
  const isInUSA = address.textoEnderecoQuinto === 'US';
  return [
    {
      id: 1,
      name: rotulos.normal,
      pgto: rotulos.gratis,
      prev: isInUSA ? rotulos.previsaoNormalEUA : rotulos.previsaoNormal,
    },
    {
      id: URGENT,
      name: rotulos.urgente,
      pgto: URGENT_FEE,
      prev: isInUSA ? rotulos.previsaoUrgenteEUA : rotulos.previsaoUrgente,
    },
  ];
}
