import { useState } from 'react';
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

/** Only addresses in the customer's record have a number. */
export const addressOptions = (addresses: Address[]) =>
  addresses.map((address, place) => ({
    id: String(address.codigoSequencialEndereco || `place ${place}`),
    label: streetOf(address),
    description: [placeOf(address), PostalCode.writeWithDot(address.numeroCep)].filter(Boolean).join('\n'),
  }));

/**
 * The chosen address, and the properties for the `RadioButtonGroup`. The list may be loaded again, and then have another order or fewer
 * entries.
 */
export function useAddressChoice(addresses: Address[] = []) {
  const [chosen, onSelect] = useState<string>();
  const options = addressOptions(addresses);
  const place = Math.max(
    options.findIndex(({ id }) => id === chosen),
    0,
  );
  const address: Address | undefined = addresses[place];
  return { address, group: { options, selectedId: options[place]?.id, onSelect } };
}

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
