/*
 * Plays the bank for the calls in operations.ts. Each answer works on the customer's list of
 * contracts from `covenantsOf`. Registering a contract or changing its key alters that list in
 * place, and later answers read the change from there. Contracts are kept in a short form of their
 * own and are translated to the bank's field names only in the replies.
 */
import { activeKeysOf } from '@/pix/keys/directory/sandbox';
import { ANY, answer, type Bank, type Customer, type MenuEntry, refuse } from '@/sandbox';
import { SAMPLE_COVENANTS } from '../../register/samples/sandbox';
import { CARD_DAYS, CARD_FEE } from '../../register/sandbox';
import { isCard, PAYMENT_TYPE, type PaymentType } from '../../shared/codes';
import { type KindName, keyKind, PAYMENT_TYPE_SUBTITLE, PAYMENT_TYPE_TITLE } from './names';
import * as operations from './operations';

export const menu: MenuEntry[] = [
  {
    group: 'Pagamentos',
    place: 45,
    text: 'Kov Pay',
    description: 'Cobre seus clientes e acompanhe o que recebeu',
    screen: 'CheckoutHome',
    kinds: ['PF', 'PJ'],
  },
];

const { CARTAO, CARTAO_TERCEIROS, DEBITO, PARCELADO, PIX, BOLETO, PONTOS, PISP } = PAYMENT_TYPE;

interface Covenant {
  number: number;
  name: string;
  kinds: PaymentType[];
  /**
   * May name a key that the customer has since deleted, so replies read it through `ownKey`.
   */
  pixKey?: string;
}

/** The bakery's second contract has no Pix key yet. All other customers still have to register. */
const covenantsOf = (bank: Bank, customer: Customer) =>
  customer.records('checkout covenants', (): Covenant[] =>
    customer === bank.customers.aurora
      ? [
          {
            number: SAMPLE_COVENANTS.shop,
            name: 'Padaria Aurora',
            kinds: [CARTAO, DEBITO, PIX, CARTAO_TERCEIROS, BOLETO, PISP, PONTOS, PARCELADO],
            pixKey: customer.mainHolder.document,
          },
          { number: SAMPLE_COVENANTS.orders, name: 'Aurora Encomendas', kinds: [PIX, DEBITO] },
        ]
      : [],
  );

/**
 * Looks only among the customer's own contracts, so another customer's number is refused like an
 * unknown one. The result is the stored record itself, which `updatePixKey` relies on to change
 * it.
 */
export function covenantOf(bank: Bank, customer: Customer, number: number): Covenant {
  const covenant = covenantsOf(bank, customer).find((each) => each.number === number);
  if (!covenant) throw refuse(422, 'Convênio não localizado');
  return covenant;
}

/** Ignores a key that was deleted in the meantime. */
export const ownKey = (bank: Bank, customer: Customer, key?: string) =>
  activeKeysOf(bank, customer).find(({ text }) => text === key)?.text;

/**
 * A missing key is refused too, because no active key has an undefined text.
 */
function checkKey(bank: Bank, customer: Customer, key?: string) {
  if (!ownKey(bank, customer, key)) throw refuse(422, 'Esta chave Pix não está ativa na sua conta');
}

/**
 * Finds the name under which a code has a title. CARTAO_TERCEIROS has none of its own, so such
 * codes fall back to CARTAO if they are cards and to PIX otherwise. A new payment kind that isn't
 * a card would therefore be shown as Pix until it gets a title.
 */
const nameOf = (kind: PaymentType) =>
  (Object.keys(PAYMENT_TYPE_TITLE) as KindName[]).find((name) => PAYMENT_TYPE[name] === kind) ??
  (isCard(kind) ? 'CARTAO' : 'PIX');
export const kindTitle = (kind: PaymentType) => PAYMENT_TYPE_TITLE[nameOf(kind)];

/**
 * Adds texts for the kinds that have no shared subtitle. The two sets don't overlap, so the spread
 * loses nothing.
 */
const descriptions: Partial<Record<KindName, string>> = {
  ...PAYMENT_TYPE_SUBTITLE,
  BOLETO: 'Precisa de valor e de vencimento',
  PISP: 'O pagador autoriza um Pix no banco dele',
  PONTOS: 'O pagador usa pontos, você recebe em reais',
  PARCELADO: 'O pagador financia, você recebe à vista',
};

const recordOf = ({ number, name }: Covenant) => ({ numeroConvenio: number, nomeConvenio: name });
const ofCovenant = { fields: { numeroConvenio: ANY } };

export const answers = [
  answer(operations.postCovenantList, ({ bank, customer }) => ({ listaConvenios: covenantsOf(bank, customer).map(recordOf) })),
  answer(
    operations.getCovenantPaymentKinds,
    ({ bank, customer, body }) => {
      const { kinds, pixKey } = covenantOf(bank, customer, body.numeroConvenio);
      // Undefined if the key was deleted. Pix then stays in the list, but with the indicator off
      // and without the key fields, and the app treats the contract as having no key.
      const key = ownKey(bank, customer, pixKey);
      return {
        listaTiposPagamento: kinds.map((kind) => ({
          codigoTipoPagamento: kind,
          nomeTipoPagamento: kindTitle(kind),
          textoDescricaoTipoPagamento: descriptions[nameOf(kind)],
          indicadorChavePagamentoInstantaneoAtiva: kind === PIX && key !== undefined,
          ...(kind === PIX &&
            key && {
              textoDescricaoTipoChavePagamentoInstantaneo: keyKind(key),
              // Documents are stored as numbers.
              codigoChavePagamentoInstantaneo: /^\d+$/.test(key) ? Number(key) : key,
            }),
        })),
      };
    },
    ofCovenant,
  ),
  answer(
    operations.postCovenantCreditCardOffer,
    ({ bank, customer, body }) =>
      covenantOf(bank, customer, body.numeroConvenio).kinds.some(isCard)
        ? { percentualTarifa: CARD_FEE, quantidadeDiasRepasse: CARD_DAYS }
        : {},
    ofCovenant,
  ),
  answer(
    operations.updatePixKey,
    ({ bank, customer, body }) => {
      // Runs before the assignment, so a refused key leaves the contract with its previous one.
      checkKey(bank, customer, body.chavePix);
      // Changes the stored record, so the next request for the payment kinds already returns the
      // new key.
      covenantOf(bank, customer, body.numeroConvenio).pixKey = body.chavePix;
      return {};
    },
    { fields: { numeroConvenio: ANY, chavePix: ANY } },
  ),
  answer(operations.getCovenantTerms, () => ({
    textoTermo: [
      'Com o Kov Pay você emite cobranças e recebe os pagamentos na sua conta corrente.',
      'Débito em conta e Pix não têm tarifa. Dos pagamentos com cartão de crédito são descontados 4,99%, e o valor chega em 31 dias.',
      'Você pode devolver um pagamento, todo ou em parte. A tarifa não é devolvida.',
    ].join('\n\n'),
  })),
  answer(operations.registerCovenant, ({ bank, asker, customer, body: { listaTipoPagamento: kinds, chavePix } }) => {
    // This is the stored list and not a copy, so the push below is what makes the registration
    // last.
    const all = covenantsOf(bank, customer);
    // Registration works once per customer. A customer who starts with contracts is refused right
    // away.
    if (all.length > 0) throw refuse(422, 'Você já tem cadastro no Kov Pay');
    if (!kinds?.length) throw refuse(422, 'Escolha ao menos uma forma de recebimento');
    // Without Pix no key is needed, so a registration for DEBITO alone passes with chavePix
    // undefined.
    if (kinds.includes(PIX)) checkKey(bank, customer, chavePix);
    // The number comes from the last six digits of `mci`, and `Number` drops leading zeros:
    // "001234" becomes 1234. The same asker therefore gets the same number each time.
    all.push({ number: Number(asker.mci.slice(-6)), name: asker.name, kinds, pixKey: chavePix });
    // The list was empty before the push, so the first entry is the new contract.
    return recordOf(all[0]);
  }),
];
