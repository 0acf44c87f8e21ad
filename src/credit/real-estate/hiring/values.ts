import { fact } from '@/journeys/pages/fact';
import { nameOfType } from '../simulation/wish';
import type { SimulationValues } from './operations';

export const factsOf = ({ taxaJuros, tipoImovel, valorImovel, prazo, valorParcela, cet }: SimulationValues) => [
  ...fact('Taxa de juros', taxaJuros),
  ...fact('Tipo do imóvel', nameOfType(tipoImovel)),
  ...fact('Valor do imóvel', valorImovel),
  ...fact('Prazo', `${prazo} meses`),
  ...fact('Primeira parcela', valorParcela),
  ...fact('Custo efetivo total', cet),
];
