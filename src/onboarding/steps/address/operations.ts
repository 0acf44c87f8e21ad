/*
 * Declares the calls to the address services, with the types of what is sent and received.
 * `opening` serves the requests for accounts and `cardRequest` those for a card alone. Where a
 * service uses names of its own, `read` translates the answer, so that the screens deal with
 * `Address` and `Option`. The calls that save an address are marked as changing the draft.
 */
import { mayFindNothing } from '@/core/request';
import type { Option } from '@/design-system/components/choice/options';
import { cardRequest, type OfAccountTask, opening } from '../../core/operations';
import { type Listed, optionsOf } from '../form/options';

/**
 * The common shape for addresses from the lists, from the request and from the form. Apart from
 * the postcode and the street, a reader has to expect each field to be missing.
 */
export interface Address {
  /** Only for addresses in the customer's record. */
  codigoSequencialEndereco?: number;
  /**
   * `findValidAddresses` leaves out the entries that have 'CONTATO' here.
   */
  textoTipoEndereco?: string;
  /** Without its leading zeros if it's a number. */
  numeroCep: string | number;
  textoLogradouro: string;
  /** House number and further details. */
  textoComplemento?: string;
  textoBairro?: string;
  textoMunicipioEndereco?: string;
  siglaUf?: string;
}

/**
 * Says which request and which of its tasks an address is saved for.
 */
interface OfTask {
  numeroProtocoloSolicitacaoConta?: number;
  codigoTipoSolicitacaoConta: number;
  codigoTarefaSolicitacaoConta: number;
}

/** Replaces the address that this task has saved before, as does `registerKnownAddress`. */
export const registerAddress = opening.post<OfTask & Address & { codigoMunicipio: number; codigoTipoPropriedade?: number }>(
  'v1/endereco/cadastrar',
  { changes: 'draft' },
);
/**
 * Sends just the number of an address in the customer's record, so it can't be used for one that
 * has no number or 0. Those go through `registerAddress` with all their fields.
 */
export const registerKnownAddress = opening.post<OfTask & { codigoSequencialEndereco: number }>(
  'v1/endereco/cadastrar-sequencial',
  { changes: 'draft' },
);

/**
 * The result can be an empty list, in which case the form doesn't ask for a kind of property.
 */
export const listOwnershipTypes = opening.post<
  OfAccountTask,
  Option[],
  { listaOcorrencia?: Listed<'codigoTipoPropriedade', 'textoTipoPropriedade'> }
>('v1/endereco/tipos-propriedade', {
  read: ({ listaOcorrencia }) => optionsOf(listaOcorrencia, 'codigoTipoPropriedade', 'textoTipoPropriedade'),
});

/** For the search for a postal code. The districts have no codes. */
export const listNeighborhoods = opening.post<
  { codigoMunicipio: number },
  Option[],
  { items?: { nomeBairroComplemento: string }[] }
>('v1/dominio/bairros', { read: ({ items }) => optionsOf(items, 'nomeBairroComplemento', 'nomeBairroComplemento') });

/**
 * Translates the short field names into those of `Address`. Entries with number 0 are dropped, so
 * each address from here can be saved by `registerKnownAddress`. The result has no city, state or
 * kind of address.
 */
export const listAddresses = opening.post<
  { codigoCliente?: number },
  Address[],
  { listaEnderecos?: { nrSeqlS: number; txLgrS: string; txCmptS?: string; txBaiS?: string; nrCepS: Address['numeroCep'] }[] }
>('v1/endereco/listar', {
  read: ({ listaEnderecos = [] }) =>
    listaEnderecos
      .filter(({ nrSeqlS }) => nrSeqlS !== 0)
      .map((entry) => ({
        codigoSequencialEndereco: entry.nrSeqlS,
        numeroCep: entry.nrCepS,
        textoLogradouro: entry.txLgrS,
        textoComplemento: entry.txCmptS,
        textoBairro: entry.txBaiS,
      })),
});

/**
 * Unlike `listAddresses`, this doesn't drop entries with number 0, so callers have to check the
 * number before saving by it. Both fields may be missing if nothing is found.
 */
export const listAddressesAndOccurrences = opening.post<
  { codigoCliente?: number; codigoOrigemCadastramento: number; codigoContexto: number },
  { quantidadeEndereco?: number; listaEndereco?: Address[] }
>('v1/endereco/listar-ocorrencias', mayFindNothing);

/** The request's address, before and after it has been moved to the customer's record. Where there is none, the answer is empty. */
type OfRequest = { numeroProtocolo?: number; codigoCliente?: number };
export const findTemporaryAddress = opening.post<OfRequest, Partial<Address>>('v1/endereco/temporario', mayFindNothing);
/**
 * The result is partial, so check a field such as `textoLogradouro` before treating it as an
 * address.
 */
export const findDefinitiveAddress = opening.post<OfRequest, Partial<Address>>('v1/endereco/definitivo', mayFindNothing);

/**
 * What the search by postcode tells. `logradouro` can be empty, and the form then asks for the
 * street.
 */
interface CardAddressData {
  logradouro: string;
  codigoMunicipio: number;
  tiposPropriedade: Listed<'codigoTipoPropriedade', 'textoTipoPropriedade'>;
}

/**
 * `dadosConsultaEndereco` is missing if the postcode leads to no address, which the caller has to
 * turn into an error itself.
 */
export const executeAddressData = cardRequest.post<
  { cep: string },
  { consultaCartaoCorrentista: { dadosConsultaEndereco?: CardAddressData } }
>('v1/endereco/consultar');

/**
 * The five texts are required, though they may be empty, while the kind of property can be left
 * out. `empty` holds the message for an answer without content, because the form goes back only if
 * saving has given a result.
 */
export const executeRegisterAddress = cardRequest.post<
  Record<'cep' | 'logradouro' | 'numero' | 'complemento' | 'bairro', string> & {
    tipoPropriedade?: number;
    codigoMunicipio: number;
    numeroProtocolo?: number;
  },
  object
>('v1/endereco/cadastrar', { empty: 'Não foi possível cadastrar o endereço. Tente de novo.', changes: 'draft' });
