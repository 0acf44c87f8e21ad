import { describeDelivery } from '@/journeys/address/delivery';
import { ADDRESS_TYPES } from '@/journeys/address/sandbox';
import { type Answer, answer, type Customer, examine, type Home, refuse } from '@/sandbox';
import { NotificationCode } from './address';
import {
  type AddressChange,
  type BankAddress,
  deleteAddress,
  findAddresses,
  requestProofProtocol,
  revalidateAddress,
  saveAddress,
  sendProof,
  validateAddress,
} from './operations';

const ANALYSIS_SECONDS = 20;

const typeOf = (code: number) =>
  ADDRESS_TYPES.find(({ codigoTipoEndereco }) => codigoTipoEndereco === code)?.textoDescricaoTipoEndereco ?? '';

/** The proof of the second address is still missing. A company's has been refused. */
export const addressesOf = ({ records, registration: { home, work }, mode }: Customer) =>
  records('addresses', () => {
    const isCompany = mode === 'PJ';
    const keep = (address: Home | undefined, place: number, type: number, more: Partial<BankAddress>): BankAddress[] => {
      if (!address) return [];
      const { codigoMunicipio, ...own } = address;
      const kind = { codigoTipoEndereco: type, textoTipoEndereco: typeOf(type) };
      return [
        { ...own, codigoMunicipioEndereco: codigoMunicipio, numeroSequencialEndereco: place, ...kind, ...more } as BankAddress,
      ];
    };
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

function find(customer: Customer, number?: number): BankAddress {
  const address = addressesOf(customer).find(({ numeroSequencialEndereco }) => numeroSequencialEndereco === number);
  if (!address) throw refuse(404, 'Endereço não encontrado');
  return address;
}

export function keepAddress(customer: Customer, change: AddressChange, needsProof: boolean): BankAddress {
  const list = addressesOf(customer);
  const last = Math.max(0, ...list.map(({ numeroSequencialEndereco }) => numeroSequencialEndereco));
  const known = change.numeroSequencialEndereco ? find(customer, change.numeroSequencialEndereco) : undefined;
  const address = known ?? ({ numeroSequencialEndereco: last + 1 } as BankAddress);
  if (!known) list.push(address);
  if (change.indicadorCorrespondencia === 'S') for (const other of list) other.indicadorCorrespondencia = 'N';
  return Object.assign(address, change, {
    numeroSequencialEndereco: address.numeroSequencialEndereco,
    textoTipoEndereco: typeOf(change.codigoTipoEndereco),
    codigoNotificacao: needsProof ? NotificationCode.PENDING : NotificationCode.OKAY,
  });
}

export function dropAddress(customer: Customer, numeroSequencialEndereco: number) {
  const address = find(customer, numeroSequencialEndereco);
  if (address.indicadorCorrespondencia === 'S') {
    throw refuse(422, 'Sua correspondência vai para este endereço', { providencia: 'Escolha outro antes de excluir.' });
  }
  const list = addressesOf(customer);
  list.splice(list.indexOf(address), 1);
  return { numeroSequencialEndereco };
}

export const answers: Answer[] = [
  answer(findAddresses, ({ customer }) => ({ listaEndereco: addressesOf(customer) })),
  // Home addresses need a proof.
  answer(saveAddress, ({ body, customer }) => ({
    numeroSequencialEndereco: keepAddress(customer, body, body.codigoTipoEndereco === 1).numeroSequencialEndereco,
  })),
  answer(deleteAddress, ({ body, customer }) => void dropAddress(customer, body.numeroSequencialEndereco)),
  answer(revalidateAddress, ({ body, customer }) => {
    find(customer, body.numeroSequencialEndereco).codigoNotificacao = NotificationCode.OCCURRENCE_VALIDATE_ADDRESS;
  }),
  answer(validateAddress, ({ body, customer }) => {
    const address = find(customer, body.numeroSequencialEndereco);
    const codigoEstadoPendencia = address.codigoNotificacao ?? NotificationCode.NORMAL;
    // The next request finds the address confirmed.
    if (codigoEstadoPendencia === NotificationCode.OCCURRENCE_VALIDATE_ADDRESS) address.codigoNotificacao = NotificationCode.OKAY;
    return { codigoEstadoPendencia };
  }),
  answer(requestProofProtocol, ({ body, customer }) => {
    const address = find(customer, body.numeroSequencialEndereco);
    address.numeroProtocoloEntregaImagem = 990_000 + address.numeroSequencialEndereco;
    return { numeroProtocoloEntregaImagem: address.numeroProtocoloEntregaImagem };
  }),
  answer(sendProof, ({ body, bank, customer }) => {
    const address = addressesOf(customer).find(
      ({ numeroProtocoloEntregaImagem }) => numeroProtocoloEntregaImagem === body.numeroProtocoloEntregaImagem,
    );
    if (!address || !atob(body.imagemBase64)) throw refuse(422, 'O comprovante não chegou', { providencia: 'Envie de novo.' });
    address.codigoNotificacao = NotificationCode.ANALYSIS;
    examine(bank, customer, ANALYSIS_SECONDS, () => {
      // The customer may have changed or deleted it meanwhile.
      if (address.codigoNotificacao !== NotificationCode.ANALYSIS || !addressesOf(customer).includes(address)) return undefined;
      address.codigoNotificacao = NotificationCode.OKAY;
      return { titulo: 'Endereço confirmado', mensagem: `${describeDelivery(address)}.`, opens: { opr: 'ProfileMenu' } };
    });
  }),
];
