import { gateway } from '@/core/request';

/** An address as the registration system keeps it. */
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
  numeroCep: string | number;
  /** "S": the customer's mail goes there. */
  indicadorCorrespondencia?: 'S' | 'N';
  /** Owned, rented … */
  codigoTipoPropriedade?: number;
  /** Since when the customer is there: "DD.MM.YYYY". */
  dataInicioEndereco?: string;
  /** One of `NotificationCode`. */
  codigoNotificacao?: number;
  /** Of a company's address: how its proof has fared. */
  notificacaoEntregaDocumento?: { tipoNotificacao: string };
  timestampIdentificacaoRegistro?: string;
  timestampSolicitacaoAtualizacao?: string;
  /** Of a proof of address that has been sent. */
  numeroProtocoloEntregaImagem?: number;
}

/** What the customer gives. Without a number the address is a new one. */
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
  read: ({ listaEndereco }) => listaEndereco ?? [],
});
export const saveAddress = registration.post<AddressChange, OneAddress>('v1/endereco/gravar', { signed: true });
export const deleteAddress = registration.post<OneAddress, OneAddress>('v1/endereco/excluir', { signed: true });
export const revalidateAddress = registration.post<OneAddress, OneAddress>('v1/endereco/revalidar', { signed: true });

/** Where the confirmation of an address stands. */
export const validateAddress = registration.post<OneAddress, { codigoEstadoPendencia: number }>(
  'v1/endereco/consultar-estado-pendencia',
  { empty: 'Erro ao carregar dados.' },
);

export const requestProofProtocol = registration.post<
  OneAddress & { nomeExtensao: string },
  { numeroProtocoloEntregaImagem: number }
>('v1/endereco/comprovante/protocolo');
export const sendProof = registration.post<{ numeroProtocoloEntregaImagem: number; imagemBase64: string }, OneAddress>(
  'v1/endereco/comprovante/enviar',
  { changes: true, timeoutMs: Number.POSITIVE_INFINITY },
);
