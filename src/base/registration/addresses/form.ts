import { KovUser } from '@/core/user';
import type { AddressValues } from '@/journeys/address/AddressFields';
import { AddressDataService } from '@/journeys/address/places';
import { type FlowAddress, placeOf, type Review, type Step } from './address';

export const RESIDENCE = 1;
export const BUSINESS = 2;

/** For which addresses we ask for the type of property and the date: for companies all of them, for persons only the home. */
export const asksForProperty = (type: string | number) => KovUser.isPJ() || Number(type) === RESIDENCE;

export async function addressTypes() {
  const types = await AddressDataService.getAddressTypes();
  return types.map((type) => ({ id: String(type.codigoTipoEndereco), label: type.textoDescricaoTipoEndereco }));
}

export async function properties() {
  const types = await AddressDataService.getAddressProperties();
  return types.map((type) => ({ id: String(type.codigoTipoPropriedade), label: type.textoTipoPropriedade }));
}

export const missing = (name: string) => (value?: string) => (value?.trim() ? undefined : `O campo "${name}" é obrigatório`);

/** The bank stores number and complement in one text. */
export function initialValues(cep?: string, address?: FlowAddress): Partial<AddressValues> {
  const [numero = '', ...complement] = (address?.numero ?? '').split(', ');
  return {
    cep,
    nomeLogradouro: address?.logradouro,
    numero,
    complemento: complement.join(', '),
    bairro: address?.bairro,
    // A person's postal code has to be valid today, while companies can keep theirs.
    ...(address && KovUser.isPJ() && storedPlace(address)),
  };
}

function storedPlace(address: FlowAddress): Partial<AddressValues> {
  const { city: cidade, state: uf } = placeOf(address);
  return { cidade, uf, codigoMunicipio: address.codMunicipio };
}

export function readForm(values: AddressValues, address: FlowAddress, step: Step): Review {
  return {
    step,
    CEP: values.cep,
    type: address.type.label,
    address: {
      ...address,
      logradouro: values.nomeLogradouro,
      numero: [values.numero, values.complemento].filter(Boolean).join(', '),
      bairro: values.bairro,
      cidade: `${values.cidade} - ${values.uf}`,
      codMunicipio: values.codigoMunicipio,
      ...(!asksForProperty(address.type.value) && { imovel: undefined, data: '' }),
    },
  };
}
