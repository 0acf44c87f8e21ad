import type { FoundAddress } from '@/journeys/address/operations';
import { PostalCode } from '@/journeys/address/postal-code';

/** The parts of the address that follow from the postcode and can't be changed. */
export const placeDetails = ({ numeroCep, textoMunicipioEndereco, siglaUf }: FoundAddress) => [
  { label: 'CEP', value: PostalCode.write(numeroCep) },
  { label: 'Cidade/UF:', value: `${textoMunicipioEndereco}/${siglaUf}` },
];
