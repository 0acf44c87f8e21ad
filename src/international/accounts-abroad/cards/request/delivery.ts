import type { Rotulos } from '../../labels/own';
import type { Address } from '../operations';

/** The two ways in which a new card comes, with fee and forecast. */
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
      id: 2,
      name: rotulos.urgente,
      pgto: 'USD 50.00',
      prev: isInUSA ? rotulos.previsaoUrgenteEUA : rotulos.previsaoUrgente,
    },
  ];
}
