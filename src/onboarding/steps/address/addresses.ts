/*
 * Turns the bank's addresses into what the screens need, and back. `findValidAddresses` loads and
 * narrows down a list, `addressOptions` describes addresses for a choice, and `useAddressChoice`
 * keeps track of which one is chosen. `valuesOf` and `addressOf` translate between an `Address`
 * and the form's values, and have to agree on how number and complement share one text.
 */
import type { AddressValues } from '@/journeys/address/AddressFields';
import { placeOf, streetOf } from '@/journeys/address/delivery';
import { PostalCode } from '@/journeys/address/postal-code';
import { useChosen } from '@/journeys/asking/useChosen';
import { type Address, listAddressesAndOccurrences } from './operations';

const MOST_OFFERED = 3;

/** Leaves out addresses that are only for contact, because nobody lives there. */
export async function findValidAddresses(codigoCliente?: number): Promise<Address[]> {
  const asked = { codigoCliente, codigoOrigemCadastramento: 5015, codigoContexto: 1 };
  const { quantidadeEndereco, listaEndereco = [] } = await listAddressesAndOccurrences(asked);
  // A count that is 0 or missing means no addresses, whatever the list contains.
  if (!quantidadeEndereco) return [];
  // The filter has to run before the cut, or a contact address would use up one of the three
  // places.
  return listaEndereco.filter(({ textoTipoEndereco }) => textoTipoEndereco !== 'CONTATO').slice(0, MOST_OFFERED);
}

export const addressOptions = (addresses: Address[]) =>
  addresses.map((address) => {
    const label = streetOf(address);
    // `filter` drops an empty part, so that no blank line remains.
    const description = [placeOf(address), PostalCode.writeWithDot(address.numeroCep)].filter(Boolean).join('\n');
    // Only addresses in the customer's record have a number.
    return { id: String(address.codigoSequencialEndereco || `${label}\n${description}`), label, description };
  });

/** The chosen address, and the properties for the `RadioButtonGroup`. */
export function useAddressChoice(addresses: Address[] = []) {
  // The options are built anew on each render, so the choice is recognised by its id and not by
  // the object.
  const options = addressOptions(addresses);
  const [chosen, onSelect] = useChosen(options, ({ id }) => id);
  // Works by position, because `addressOptions` keeps the order and number of the addresses.
  const address = chosen && addresses[options.indexOf(chosen)];
  return { address, group: { options, selectedId: chosen?.id, onSelect } };
}

export function valuesOf({ numeroCep, textoLogradouro, textoComplemento = '', textoBairro }: Address): Partial<AddressValues> {
  // '1200, Apto 4, Bloco B' gives the number '1200' and the complement 'Apto 4, Bloco B'.
  // Everything after the first comma is joined again, so nothing gets lost.
  const [numero, ...complement] = textoComplemento.split(', ');
  const cep = PostalCode.write(numeroCep);
  return { cep, nomeLogradouro: textoLogradouro, numero, complemento: complement.join(', '), bairro: textoBairro };
}

/**
 * Number and complement are joined with the same ', ' at which `valuesOf` splits. Without a
 * complement, '1200' is sent with no comma after it.
 */
export const addressOf = (values: AddressValues) => ({
  numeroCep: PostalCode.digits(values.cep),
  textoLogradouro: values.nomeLogradouro,
  textoComplemento: [values.numero, values.complemento].filter(Boolean).join(', '),
  textoBairro: values.bairro,
  textoMunicipioEndereco: values.cidade,
  codigoMunicipio: values.codigoMunicipio,
  siglaUf: values.uf,
});
