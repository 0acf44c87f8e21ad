import type { FoundAddress } from '@/journeys/address/operations';
import { PostalCode } from '@/journeys/address/postal-code';

/** What the CEP fixes, and nobody can correct. */
export const placeDetails = ({ numeroCep, textoMunicipioEndereco, siglaUf }: FoundAddress) => [
  { label: 'CEP', value: PostalCode.write(numeroCep) },
  { label: 'Cidade/UF:', value: `${textoMunicipioEndereco}/${siglaUf}` },
];
