import type { AddressValues } from '@/journeys/address/AddressFields';
import { placeOf, streetOf } from '@/journeys/address/delivery';
import { PostalCode } from '@/journeys/address/postal-code';
import { type Address, listAddressesAndOccurrences } from './operations';

const MOST_OFFERED = 3;

/** Leaves out addresses that are only for contact, because nobody lives there. */
export async function findValidAddresses(codigoCliente?: number): Promise<Address[]> {
  const answer = await listAddressesAndOccurrences({ codigoCliente, codigoOrigemCadastramento: 5015, codigoContexto: 1 });
  const addresses = answer?.quantidadeEndereco ? (answer.listaEndereco ?? []) : [];
  return addresses.filter(({ textoTipoEndereco }) => textoTipoEndereco !== 'CONTATO').slice(0, MOST_OFFERED);
}

/** The ids are the indexes in the list. */
export const addressOptions = (addresses: Address[]) =>
  addresses.map((address, place) => ({
    id: String(place),
    label: streetOf(address),
    description: [placeOf(address), PostalCode.writeWithDot(address.numeroCep)].filter(Boolean).join('\n'),
  }));

export function valuesOf({ numeroCep, textoLogradouro, textoComplemento = '', textoBairro }: Address): Partial<AddressValues> {
  const [numero, ...complement] = textoComplemento.split(', ');
  const cep = PostalCode.write(numeroCep);
  return { cep, nomeLogradouro: textoLogradouro, numero, complemento: complement.join(', '), bairro: textoBairro };
}

export const addressOf = (values: AddressValues) => ({
  numeroCep: PostalCode.digits(values.cep),
  textoLogradouro: values.nomeLogradouro,
  textoComplemento: [values.numero, values.complemento].filter(Boolean).join(', '),
  textoBairro: values.bairro,
  textoMunicipioEndereco: values.cidade,
  codigoMunicipio: values.codigoMunicipio,
  siglaUf: values.uf,
});
