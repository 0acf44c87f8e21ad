/*
 * Plays the bank's part in the sandbox for recent and favourite recipients. Favourites live in a
 * list for each customer, which the include and delete answers change in place, so later searches
 * and listings depend on getting that same list back. Recent recipients are not stored but worked
 * out from the payments on each request, with sample people added for customers with past
 * payments.
 */
import { ANY, type Answer, answer, type Bank, type Customer, hasAccount, isSentByAsker, refuse } from '@/sandbox';
import { kindOf, type Payment, type Person, payments, strangers } from '../../../shared/sandbox';
import {
  deleteFavorite,
  type Favourite,
  includeFavorite,
  listFavorites,
  listRecentPayees,
  listRecentPayeesOlder,
  type RecentPayee,
  searchFavorite,
} from '../operations';

/**
 * Any key type above 0 makes payeeOfFavourite use the key. The account fields stay in the record
 * but are then ignored.
 */
const byKey = (person: Person, key = person.keys[0]): Omit<Favourite, 'codigoSequencial'> => ({
  ...asFavourite(person),
  codigoIdentificadorBancoCentral: key,
  codigoTipoChavePreferida: 1,
});

/**
 * Without a key type, payeeOfFavourite falls back to the account. The document becomes a number
 * and so loses leading zeros.
 */
const asFavourite = (person: Person): Omit<Favourite, 'codigoSequencial'> => ({
  nomePessoaPreferida: person.name,
  codigoTipoPessoaPreferida: kindOf(person),
  numeroIdentificadorPessoaPreferida: Number(person.document),
  codigoBanco: person.ispb,
  nomeISPBBancoRecebedor: person.bank,
  codigoAgencia: person.branch,
  codigoConta: person.number,
  codigoTipoContaPreferido: person.isSavings ? '2' : '1',
  numeroVariacaoPoupancaPreferido: person.variation,
});

/** One with a key, one with an account, and one whose key now belongs to somebody else. */
export const favourites = ({ records, isNewcomer }: Customer) =>
  records('pix favourites', (): Favourite[] => {
    if (isNewcomer) return [];
    const [paulo, maria, joana, market] = strangers;
    // The last entry combines Maria's name and document with a key of Joana's. This mismatch is
    // what findAgain reports as a change of owner.
    const list = [
      { ...byKey(paulo, 'paulo@exemplo.com.br'), nomePersonalizadoPessoaPreferida: 'Paulo do futebol' },
      { ...asFavourite(market), nomePersonalizadoPessoaPreferida: 'Feira da semana' },
      { ...byKey(maria, joana.keys[1]), nomePersonalizadoPessoaPreferida: 'Tia Cida' },
    ];
    return list.map((favourite, index) => ({ ...favourite, codigoSequencial: index + 1 }));
  });

/** Only customers with past payments have recent recipients. */
const sample = (bank: Bank, customer: Customer): Person[] =>
  bank.pastPix.some(({ from }) => typeof from !== 'string' && hasAccount(customer, from))
    ? [strangers[1], strangers[3], strangers[0], strangers[8]]
    : [];

/** The latest recipients, without duplicates. */
export function recents({ bank, customer }: { bank: Bank; customer: Customer }): RecentPayee[] {
  // In PJ mode a payment from one of the customer's accounts is enough. Otherwise the customer
  // must also have sent it.
  const isTheirs = (payment: Payment) =>
    hasAccount(customer, payment.from) && (customer.mode === 'PJ' || isSentByAsker(customer, payment));
  // Payments without a state and refunds don't count as recent recipients.
  const paid = [...payments(bank).values()].filter(
    (payment) => payment.state !== undefined && !payment.refund && isTheirs(payment),
  );
  // A Map keeps the order of insertion, so reversing puts the payments added last at the front.
  // The sample people follow, so a payment wins over a sample with the same document.
  const people = [
    ...paid.reverse().map(({ payee, key }) => ({ payee, key })),
    ...sample(bank, customer).map((payee) => ({ payee, key: payee.keys[0] })),
  ];
  // The first entry for a document stays. For documents A, B, A, findIndex gives 0 for the third,
  // which isn't its index 2, so it is dropped. The key kept is therefore that of the latest
  // payment, or none if it went to an account.
  return people
    .filter(({ payee }, index) => people.findIndex((other) => other.payee.document === payee.document) === index)
    .map(({ payee, key }) => ({
      nomeCliente: payee.name,
      identificadorBacen: key,
      nomeInstituicao: payee.bank,
      codigoInstituicao: payee.ispb,
      agencia: payee.branch,
      conta: payee.number,
      tipoConta: payee.isSavings ? '2' : '1',
      variacaoPoupanca: payee.variation,
      cpfCnpj: Number(payee.document),
      tipoPessoa: kindOf(payee),
      codigoTipoPessoa: kindOf(payee),
    }));
}

/**
 * Makes account numbers comparable: "77120-4" becomes "771204".
 */
const lettersAndDigits = (text = '') => text.replace(/[^a-z\d]/gi, '');

const saysKind = { fields: { isPjLogado: ANY } };

/**
 * Both list services share one handler. It cuts the list after duplicates are removed, so the
 * requested number counts people, not payments.
 */
export const answers: Answer[] = [
  ...[listRecentPayees, listRecentPayeesOlder].map((list) =>
    answer(
      list,
      ({ body, bank, customer }) => ({ listaLancamento: recents({ bank, customer }).slice(0, body.quantidadeLancamento) }),
      {
        fields: { quantidadeLancamento: ANY },
      },
    ),
  ),
  answer(
    listFavorites,
    ({ customer }) => {
      const listaPreferidos = favourites(customer);
      return { quantidadeOcorrencias: listaPreferidos.length, listaPreferidos };
    },
    saysKind,
  ),
  answer(
    searchFavorite,
    ({ body, customer }) => {
      const { codigoIdentificadorBancoCentral: key, codigoBanco, codigoConta, codigoTipoContaPreferido: kind } = body;
      // Only the saved side is put in lower case or stripped of punctuation, so the request must
      // already have that form. Bank codes are compared as numbers, so leading zeros don't matter.
      // Branch and savings variation are not compared.
      const isMeant = (each: Favourite) =>
        key
          ? each.codigoIdentificadorBancoCentral?.toLowerCase() === key
          : Number(each.codigoBanco) === Number(codigoBanco) &&
            lettersAndDigits(each.codigoConta) === codigoConta &&
            each.codigoTipoContaPreferido === kind;
      // No match gives an empty record, not an error.
      return favourites(customer).find(isMeant) ?? {};
    },
    saysKind,
  ),
  answer(
    includeFavorite,
    ({ body: { isPjLogado, ...favourite }, customer }) => {
      // isPjLogado belongs to the request and was split off above, so it isn't saved with the
      // favourite.
      const list = favourites(customer);
      // One above the highest number in use. With 1 and 3 left after a deletion the next is 4,
      // whereas counting entries would give 3 again. The 0 makes an empty list start at 1.
      const added = { ...favourite, codigoSequencial: Math.max(0, ...list.map((each) => each.codigoSequencial)) + 1 };
      list.push(added);
      return added;
    },
    saysKind,
  ),
  answer(
    deleteFavorite,
    ({ body, customer }) => {
      const list = favourites(customer);
      const place = list.findIndex(({ codigoSequencial }) => codigoSequencial === body.codigoSequencial);
      // Has to come before splice, because splice(-1, 1) would remove the last favourite.
      if (place < 0) throw refuse(404, 'Favorito não encontrado');
      list.splice(place, 1);
    },
    saysKind,
  ),
];

export const pilots = ['PIX_FAVORITOS'];
