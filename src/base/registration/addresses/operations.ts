import { gateway } from '@/core/request';

/** An address in the registration system. */
export interface BankAddress {
  numeroSequencialEndereco: number;
  codigoTipoEndereco: number;
  textoTipoEndereco: string;
  textoLogradouro: string;
  /** Number and complement. */
  textoComplemento: string;
  textoBairro: string;
  textoMunicipioEndereco: string;
  codigoMunicipioEndereco: number;
  siglaUf: string;
  /** Without its leading zeros if it's a number. */
  numeroCep: string | number;
  /** "S" if it is the postal address. */
  indicadorCorrespondencia?: 'S' | 'N';
  /** Whether it is owned, rented and so on. */
  codigoTipoPropriedade?: number;
  /** Since when the customer has had this address, "DD.MM.YYYY". */
  dataInicioEndereco?: string;
  /** One of `NotificationCode`. */
  codigoNotificacao?: number;
  /** Only for companies: the status of the proof of address. */
  notificacaoEntregaDocumento?: { tipoNotificacao: string };
  timestampIdentificacaoRegistro?: string;
  timestampSolicitacaoAtualizacao?: string;
  /** Set if a proof of address has been sent. */
  numeroProtocoloEntregaImagem?: number;
}

/** The data that customers enter. Without a number, a new address is created. */
export type AddressChange = Omit<
  BankAddress,
  | 'numeroSequencialEndereco'
  | 'textoTipoEndereco'
  | 'codigoNotificacao'
  | 'timestampSolicitacaoAtualizacao'
  | 'numeroProtocoloEntregaImagem'
> &
  Partial<Pick<BankAddress, 'numeroSequencialEndereco'>>;

interface OneAddress {
  numeroSequencialEndereco: number;
}

const registration = gateway('mci-cadastro-pf');

export const findAddresses = registration.get<void, BankAddress[], { listaEndereco?: BankAddress[] }>('v1/endereco/listar', {
  read: ({ listaEndereco = [] }) => listaEndereco,
});
const signed = { signed: true, mayBeEmpty: true };
/** Returns the number of a new address. */
export const saveAddress = registration.post<AddressChange, Partial<OneAddress>>('v1/endereco/gravar', signed);
export const deleteAddress = registration.post<OneAddress>('v1/endereco/excluir', signed);
export const revalidateAddress = registration.post<OneAddress>('v1/endereco/revalidar', signed);

/** Returns the status of an address's confirmation. */
export const validateAddress = registration.post<OneAddress, { codigoEstadoPendencia: number }>(
  'v1/endereco/consultar-estado-pendencia',
  {
    empty: 'Erro ao carregar dados.',
  },
);

export const requestProofProtocol = registration.post<
  OneAddress & { nomeExtensao: string },
  { numeroProtocoloEntregaImagem: number }
>('v1/endereco/comprovante/protocolo', { changes: 'draft' });
export const sendProof = registration.post<{ numeroProtocoloEntregaImagem: number; imagemBase64: string }>(
  'v1/endereco/comprovante/enviar',
  { changes: true },
);
