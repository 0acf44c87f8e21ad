/*
 * Plays the bank for finding recipients: operations are tied to handlers that read the sample
 * people, accounts and favourites and answer in the bank's field names. The handlers for
 * favourites share one list per customer and change it in place, so a later listing depends on
 * favourites handing out that same list.
 */
import { StringUtil } from '@/core/text';
import { type Answer, answer, refuse } from '@/sandbox';
import { personOfDocument, personOfKey } from '../shared/sample-people';
import { decode } from './decode-sample';
import {
  type DirectoryEntry,
  deleteFavorite,
  directory,
  type Favourite,
  fetchClientData,
  fetchClientName,
  fetchPaymentRequestInfoV3,
  includeFavorite,
  listFavorites,
  listRecentPayees,
  searchFavorite,
} from './operations';
import { directoryEntry, favourites, recents } from './sample-payees';

export const answers: Answer[] = [
  ...Object.values(directory).map((query) =>
    answer(query, ({ body, bank }): DirectoryEntry => {
      const { identificadorBacen } = body;
      const person = personOfKey(bank, identificadorBacen);
      // An unknown key is not refused here: the answer repeats the key and gives 0 as the
      // document.
      return { identificadorBacen, ...(person ? directoryEntry(person) : { cpfCnpjRecebedor: 0 }) };
    }),
  ),
  answer(fetchPaymentRequestInfoV3, ({ body, bank }) => decode(bank, body.qrcode, body.dataPagamentoPretendido)),
  answer(fetchClientName, ({ body, bank }) => ({ nomeReceita: personOfDocument(bank, body.cpfCnpj)?.name })),
  answer(fetchClientData, ({ body, bank }) => {
    const withoutDigit = StringUtil.getBranchOrAccountWithNoDigitVerifier;
    // Branch and account are compared without their check digits. Going through Number drops
    // leading zeros from the request, so '0123' is compared as '123'.
    const owner = Object.values(bank.customers).find(({ accounts }) =>
      accounts.some(
        ({ branch, number }) =>
          withoutDigit(branch) === String(Number(body.agencia)) && withoutDigit(number) === String(Number(body.contaSemDV)),
      ),
    );
    if (!owner) throw refuse(404, 'Conta não localizada', { providencia: 'Confira a agência e a conta.' });
    return { nomeTitular: owner.name.toUpperCase(), numeroCpfCnpj: Number(owner.document), pj: owner.mode === 'PJ' };
  }),

  answer(listRecentPayees, ({ body, bank, customer }) => ({
    listaLancamento: recents({ bank, customer }).slice(0, body.quantidadeLancamento),
  })),
  answer(listFavorites, ({ customer }) => {
    const listaPreferidos = favourites(customer);
    return { quantidadeOcorrencias: listaPreferidos.length, listaPreferidos };
  }),
  answer(searchFavorite, ({ body, customer }) => {
    const { codigoIdentificadorBancoCentral: key, codigoConta } = body;
    // A key in the request decides alone. Without one, the account is compared with its
    // punctuation removed, so a stored '40551-0' matches '405510'.
    const isMeant = (each: Favourite) =>
      key ? each.codigoIdentificadorBancoCentral?.toLowerCase() === key : lettersAndDigits(each.codigoConta) === codigoConta;
    // No match is answered with an empty object, not with a refusal.
    return favourites(customer).find(isMeant) ?? {};
  }),
  answer(includeFavorite, ({ body: { isPjLogado, ...favourite }, customer }) => {
    const list = favourites(customer);
    // One more than the highest number in the list: 3 and 7 give 8. The 0 covers an empty list,
    // whose first favourite gets 1.
    const added = { ...favourite, codigoSequencial: Math.max(0, ...list.map((each) => each.codigoSequencial)) + 1 };
    list.push(added);
    return added;
  }),
  answer(deleteFavorite, ({ body, customer }) => {
    const list = favourites(customer);
    const place = list.findIndex(({ codigoSequencial }) => codigoSequencial === body.codigoSequencial);
    // findIndex gives -1 for an unknown number, and splice(-1, 1) would remove the last favourite,
    // so the refusal has to come first.
    if (place < 0) throw refuse(404, 'Favorito não encontrado');
    list.splice(place, 1);
  }),
];

const lettersAndDigits = (text = '') => text.replace(/[^a-z\d]/gi, '');

export const pilots = ['PIX_DICT_ESTATISTICA', 'PIX_BANK_LIMIT', 'PIX_FAVORITOS'];
