import { NotificationCode } from '@/base/registration/addresses/address';
import type { AddressChange, BankAddress } from '@/base/registration/addresses/operations';
import type { Customer, Home } from './customers';
import { refuse } from './requests/refuse';

// The addresses on file. Whichever channel changes them, there is only this list.

export const ADDRESS_TYPES = ['Residencial', 'Comercial', 'Outro'].map((name, place) => ({
  codigoTipoEndereco: place + 1,
  textoDescricaoTipoEndereco: name,
}));

const typeOf = (code: number) =>
  ADDRESS_TYPES.find(({ codigoTipoEndereco }) => codigoTipoEndereco === code)?.textoDescricaoTipoEndereco ?? '';

const changeTo = (home: Home, codigoTipoEndereco: number): AddressChange => ({
  numeroCep: home.numeroCep,
  textoLogradouro: home.textoLogradouro,
  textoComplemento: home.textoComplemento ?? '',
  textoBairro: home.textoBairro ?? '',
  textoMunicipioEndereco: home.textoMunicipioEndereco ?? '',
  codigoMunicipioEndereco: home.codigoMunicipio ?? 0,
  siglaUf: home.siglaUf ?? '',
  codigoTipoPropriedade: home.codigoTipoPropriedade,
  dataInicioEndereco: home.dataInicioEndereco,
  codigoTipoEndereco,
});

/** The proof of the second address is still missing. A company's has been refused. */
export const addressesOf = ({ records, registration: { home, work }, mode }: Customer) =>
  records('addresses', (): BankAddress[] => {
    const isCompany = mode === 'PJ';
    const keep = (address: Home | undefined, place: number, type: number, more: Partial<BankAddress>) =>
      address ? [{ ...changeTo(address, type), numeroSequencialEndereco: place, textoTipoEndereco: typeOf(type), ...more }] : [];
    const refused = { codigoNotificacao: NotificationCode.REFUSED, numeroProtocoloEntregaImagem: 980_002 };
    return [
      ...keep(home, 1, isCompany ? 2 : 1, { indicadorCorrespondencia: 'S', codigoNotificacao: NotificationCode.NORMAL }),
      ...keep(work, 2, 2, {
        indicadorCorrespondencia: 'N',
        ...(isCompany ? refused : { codigoNotificacao: NotificationCode.PENDING }),
      }),
    ];
  });

/** Where the customer's letters go. A newer address can have taken the place of the first one. */
export function mainAddressOf(customer: Customer) {
  const list = addressesOf(customer);
  return list.find(({ indicadorCorrespondencia }) => indicadorCorrespondencia === 'S') ?? list[0];
}

/** Without those that still need a proof, or whose proof hasn't been accepted. */
export const confirmedAddressesOf = (customer: Customer) =>
  addressesOf(customer).filter(({ codigoNotificacao = NotificationCode.NORMAL }) =>
    [NotificationCode.NORMAL, NotificationCode.OKAY].some((code) => code === codigoNotificacao),
  );

export function addressWith(customer: Customer, number?: number): BankAddress {
  const address = addressesOf(customer).find(({ numeroSequencialEndereco }) => numeroSequencialEndereco === number);
  if (!address) throw refuse(404, 'Endereço não encontrado');
  return address;
}

export function keepAddress(customer: Customer, change: AddressChange, needsProof: boolean): BankAddress {
  const list = addressesOf(customer);
  const last = Math.max(0, ...list.map(({ numeroSequencialEndereco }) => numeroSequencialEndereco));
  const known = change.numeroSequencialEndereco ? addressWith(customer, change.numeroSequencialEndereco) : undefined;
  const address = known ?? ({ numeroSequencialEndereco: last + 1 } as BankAddress);
  if (!known) list.push(address);
  if (change.indicadorCorrespondencia === 'S') for (const other of list) other.indicadorCorrespondencia = 'N';
  return Object.assign(address, change, {
    numeroSequencialEndereco: address.numeroSequencialEndereco,
    textoTipoEndereco: typeOf(change.codigoTipoEndereco),
    codigoNotificacao: needsProof ? NotificationCode.PENDING : NotificationCode.OKAY,
  });
}

/** The customer lives there now, and gets the bank's letters there. */
export const moveTo = (customer: Customer, home: Home) =>
  keepAddress(customer, { ...changeTo(home, 1), indicadorCorrespondencia: 'S' }, false);

export function dropAddress(customer: Customer, numeroSequencialEndereco: number) {
  const address = addressWith(customer, numeroSequencialEndereco);
  if (address.indicadorCorrespondencia === 'S') {
    throw refuse(422, 'Sua correspondência vai para este endereço', { providencia: 'Escolha outro antes de excluir.' });
  }
  const list = addressesOf(customer);
  list.splice(list.indexOf(address), 1);
  return { numeroSequencialEndereco };
}
