/*
 * Plays the bank for the transfers' home, and adds a menu entry and an assistant operation. Recent
 * transfers and favourites are kept per customer through customer.records, and the answers read
 * those lists. The search by name filters the recent transfers, so it can't find an account that
 * isn't among them. Photos aren't part of the stored lists but are looked up when an answer is
 * built.
 */
import { BASE_BUNDLE } from '@/core/bundles/names';
import { OWN_BANK } from '@/core/text';
import { matchesText } from '@/design-system/search/matchesText';
import { ANY, answer, type Bank, type Customer, type FeatureSandbox, type MenuEntry } from '@/sandbox';
import { photoAt } from '../destination/sandbox';
import {
  deleteFavoriteTransfer,
  type FavoriteTransfer,
  fetchAccountsByName,
  type PreviousTransfer,
  requestFavoriteTransfers,
  requestLastTransfers,
} from '../operations';

/**
 * These accounts share one branch and carry neither kind nor variation, so whoever reads them has
 * to derive the kind of account.
 */
const here = (nomeFavorecido: string, contaDestino: string): PreviousTransfer => ({
  nomeFavorecido,
  bancoDestino: OWN_BANK.code,
  agenciaDestino: '1234-5',
  contaDestino,
});

/**
 * The document must stay the same as the one written out in holderElsewhere, which knows a name
 * for it although it belongs to another bank.
 */
const paulo: PreviousTransfer = {
  nomeFavorecido: 'PAULO MENEZES',
  bancoDestino: '212',
  nomeBanco: 'BANCO AURORA',
  agenciaDestino: '0318',
  contaDestino: '77120-4',
  cpfCnpj: '30448291789',
  tipoTransferencia: 'TED',
};

/** Clara's previous account, whose payments now go to the joint one. */
export const MOVED = { from: '70011-8', to: { agencia: '1234-5', conta: '33108-2' } };

/**
 * Decides by the main holder, not by the user who is logged in. For all other customers, both
 * lists start empty.
 */
const hasHistory = ({ mainHolder }: Customer) => mainHolder.name.startsWith('Marina');

/** Newest first. */
export const recentsOf = (customer: Customer) =>
  customer.records('recent transfers', (): PreviousTransfer[] =>
    hasHistory(customer)
      ? [
          here('LIA DUARTE ALVES', '90817-3'),
          paulo,
          here('BENTO SIQUEIRA LIMA', '33108-2'),
          here('CLARA SIQUEIRA LIMA', MOVED.from),
        ]
      : [],
  );

/**
 * The query becomes the third part of the action when it is split at question marks, and readers
 * depend on that position.
 */
const favourite = (texto: string, query: string): FavoriteTransfer => ({
  texto,
  acao: `aparelho:menu?acao=tela/Transferencia/entrada?${query}`,
});

/**
 * The list is wrapped in an object because deleting assigns a new array to `list`. This relies on
 * records handing out the same object again on later calls.
 */
const favouritesOf = (customer: Customer) =>
  customer.records('favourite transfers', () => ({
    list: hasHistory(customer)
      ? [
          favourite('Mesada da Lia', 'banco=999&dependenciaDestino=1234-5&numeroContratoDestino=90817-3'),
          favourite('Aluguel', 'banco=341&dependenciaDestino=0642&numeroContratoDestino=18820-7&cpfCnpj=30448291789'),
        ]
      : [],
  }));

/**
 * Looks for a photo only if the bank code is this bank's own. Otherwise the field is undefined,
 * whatever branch and number say.
 */
const photoOf = (bank: Bank, { bancoDestino = '', agenciaDestino = '', contaDestino = '' }: Partial<PreviousTransfer>) =>
  OWN_BANK.is(bancoDestino) ? photoAt(bank, { agenciaDestino, contaDestino }) : undefined;

export const answers = [
  answer(requestLastTransfers, ({ bank, customer }) => ({
    centralTransferencias: {
      transferencias: recentsOf(customer).map((transfer) => ({ ...transfer, fotoCliente: photoOf(bank, transfer) })),
    },
  })),
  answer(
    fetchAccountsByName,
    ({ body, customer }) => ({
      centralTransferencias: {
        contas: recentsOf(customer).filter(({ nomeFavorecido }) => matchesText(body.nome, nomeFavorecido)),
      },
    }),
    { fields: { nome: ANY } },
  ),
  answer(requestFavoriteTransfers, ({ bank, customer }) => ({
    menuTransacoesFavoritas: {
      listaDeItensDoMenu: favouritesOf(customer).list.map((favourite) => {
        // "aparelho:menu?acao=tela/Transferencia/entrada?banco=999&…" splits into three parts, and
        // index 2 is "banco=999&…". Parsing the whole action as one query would lose the first
        // name.
        const account = new URLSearchParams(favourite.acao.split('?')[2]);
        // The names must be in the same order as the variables on the left. A name that the action
        // lacks gives an empty string.
        const [bancoDestino, agenciaDestino, contaDestino] = ['banco', 'dependenciaDestino', 'numeroContratoDestino'].map(
          (name) => account.get(name) ?? '',
        );
        return { ...favourite, imagemBase64: photoOf(bank, { bancoDestino, agenciaDestino, contaDestino }) };
      }),
    },
  })),
  answer(
    deleteFavoriteTransfer,
    ({ body, customer }) => {
      const favourites = favouritesOf(customer);
      // The action serves as the key, so every favourite with this same action goes. An unknown
      // action changes nothing and isn't refused.
      favourites.list = favourites.list.filter(({ acao }) => acao !== body.acao);
    },
    { fields: { acao: ANY } },
  ),
];

export const menu: MenuEntry[] = [
  {
    group: 'Transferências',
    place: 10,
    text: 'Transferir',
    screen: 'TransferCentralScreen',
    description: 'Para contas do Kov e de outros bancos',
  },
];

/** Operations of the phone's assistant. */
export const operations: FeatureSandbox['operations'] = [
  {
    rn: true,
    opr: 'transferirPorVoz',
    target: 'VoiceTransferScreen',
    targetBundle: BASE_BUNDLE,
    loginRequired: true,
    checkAuthorization: true,
  },
];
