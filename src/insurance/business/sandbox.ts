/*
 * Plays the insurer for business insurance in the sandbox. `answers` pairs each operation with a
 * handler, and `menu` adds the entry that opens the quote. Handlers find a quote by its locator
 * and write the phone, email and payer onto it, and a purchase then turns it into a policy with
 * `hireQuotation`. Debit and card share `hire`, while a slip takes its own path, because its cover
 * starts only when it is paid.
 */
import { shift } from '@/core/date/shift';
import { formatTypedLine } from '@/core/text/bill-code';
import {
  ANY,
  type Answer,
  addressesOf,
  answer,
  type CustomerVisit,
  dayText,
  drawPdf,
  type MenuEntry,
  offeredCards,
  refuse,
  writeMoney,
} from '@/sandbox';
import { expireUnpaid, payableUntil, payersOf, startCover } from '../policies/sandbox';
import { hireQuotation, propertyAnswers, wirePlans } from '../property/answers/sandbox';
import { type Quoted, quotedBy } from '../property/register/sandbox';
import { ACTIVITY, BUSINESS_CATALOGUE, FIREWORKS, FUEL } from './catalogue/sandbox';
import * as api from './operations';

/**
 * The position plus one is the card's `numeroBandeiraCartao`: VISA is 1 and AMEX is 4. Reordering
 * the list changes the codes, and a brand that isn't listed gets 0.
 */
const BRAND_CODES = ['VISA', 'MASTERCARD', 'ELO', 'AMEX'];

/**
 * Requests name the locator differently, but `quotedBy` reads it from a visit's body. This builds
 * a visit with just the customer and that one field, hence the cast.
 */
const quotedAt = ({ customer }: CustomerVisit<unknown>, locator: string): Quoted =>
  quotedBy({ customer, body: { textoLocalizarCotacao: locator } } as CustomerVisit<{ textoLocalizarCotacao: string }>);

/** The insurer's ids for the phones. */
const phonesOf = ({ customer }: CustomerVisit<unknown>) => customer.records('business phones', (): number[] => []);

/** The quote that is bought. The order has to name the address that the quote insures. */
function orderedBy(visit: CustomerVisit<{ numeroCotacaoParceiro: string; sequencialEnderecoCliente: number }>): Quoted {
  const { customer, body } = visit;
  const quoted = quotedAt(visit, body.numeroCotacaoParceiro);
  // An id that isn't among the customer's addresses leaves `place` undefined. Its postal code then
  // becomes NaN, which equals nothing, so the check below refuses it too.
  const place = addressesOf(customer).find((each) => each.numeroSequencialEndereco === body.sequencialEnderecoCliente);
  // The postal code given in the quote. Both sides are compared as numbers, so '01310100' matches
  // 1310100. A quote without this reply skips the check.
  const insured = quoted.replies?.get('Q-obCep')?.text;
  if (insured && Number(place?.numeroCep) !== Number(insured)) throw refuse(422, 'Endereço segurado inválido');
  return quoted;
}

/**
 * Completes a purchase by debit or card. `orderedBy` runs first, so a refused order leaves the
 * quote's payer unchanged.
 */
function hire(visit: Parameters<typeof orderedBy>[0], payer: Quoted['payer']) {
  const { bank, customer } = visit;
  const quoted = orderedBy(visit);
  quoted.payer = payer;
  return { numeroProposta: hireQuotation(BUSINESS_CATALOGUE, quoted, bank, customer).id };
}

/**
 * The two fields that all three purchases have in common.
 */
const BOUGHT = { numeroCotacaoParceiro: ANY, sequencialEnderecoCliente: ANY };

/**
 * The shared property answers are built on the same `businessOperations` object that the sale
 * uses, and the answers below cover the operations that only business insurance has.
 */
export const answers: Answer[] = [
  ...propertyAnswers(api.businessOperations, BUSINESS_CATALOGUE),
  answer(api.getPlans, (visit) => wirePlans(BUSINESS_CATALOGUE, quotedAt(visit, visit.body.localizadorDaCotacao))),
  answer(api.getCreditCardOptions, ({ asker, customer, bank }) => ({
    listaPortadoresEmpresariais: [
      {
        numeroContaCartao: 90_210_001,
        listaPlastico: offeredCards({ bank, customer }).map(({ number, brand }) => ({
          numeroPlastico: number,
          dataExpiracao: `12/${bank.clock.now().getFullYear() + 4}`,
          nomeGravado: asker.name.toUpperCase(),
          numeroBandeiraCartao: BRAND_CODES.indexOf(brand) + 1,
        })),
      },
    ],
  })),
  answer(api.getAlertInspection, (visit) => {
    // Fireworks get an alert with '1', which blocks the proposal. Fuel gets an alert with a rule
    // code only, which doesn't. Other activities get an empty object, which the operation reads as
    // no alerts.
    const activity = quotedAt(visit, visit.body.locator).replies?.get(ACTIVITY)?.option;
    if (activity === FIREWORKS)
      return {
        listaDado: [{ numeroIdentificadorImpedimento: '1', nomeMotivoRecusa: 'Esta atividade não tem cobertura da seguradora.' }],
      };
    return activity === FUEL ? { listaDado: [{ codigoRegra: 'R0033' }] } : {};
  }),
  answer(
    api.handleAddPhone,
    (visit) => {
      const { textoIdentificadorTelefone: known, numeroTelefone, numeroIdentificadorPrincipal } = visit.body;
      // The area code is text, so '11' and 987654321 give '11987654321'.
      const phone = visit.body.textoDiscagemDiretaDistanciaTelefone + numeroTelefone;
      const phones = phonesOf(visit);
      // Ids are the position plus one. 'TEL-2' leads to index 1 and replaces that phone. Without
      // an id, the phone goes to the end: with one phone stored, it also gets index 1 and the id
      // 'TEL-2'.
      const place = known ? Number(known.slice(4)) - 1 : phones.length;
      phones[place] = numeroTelefone;
      // Only the main phone, sent with 1, becomes the quote's phone. The second one is just
      // stored.
      if (numeroIdentificadorPrincipal) quotedBy(visit).phone = phone;
      return { dados: { textoIdentificadorTelefone: `TEL-${place + 1}` } };
    },
    { fields: { textoLocalizadoCotacao: ANY, textoDiscagemDiretaDistanciaTelefone: ANY, textoTipoTelefone: 'M' } },
  ),
  answer(
    api.updateEmail,
    (visit) => {
      // Returns nothing, which the operation allows with `mayBeEmpty`.
      quotedBy(visit).email = visit.body.nomeEmail;
    },
    { fields: { nomeIdentificadorEmail: 'EMAIL-1', numeroIdentificadorPrincipal: 1 } },
  ),
  answer(api.getPdfGeneralConditions, async ({ bank }) => ({
    dados: {
      textoConteudo: await drawPdf({
        title: `Condições gerais: ${BUSINESS_CATALOGUE.title}`,
        issuedAt: bank.clock.now(),
        blocks: BUSINESS_CATALOGUE.covers.map(({ name, most }) => ({ text: `${name}: até ${writeMoney(most)}.` })),
      }),
    },
  })),

  answer(api.buyInsuranceDebit, (visit) => hire(visit, { account: visit.account, day: visit.body.numeroDiaVencimento }), {
    fields: { ...BOUGHT, numeroDiaVencimento: ANY },
  }),
  answer(
    api.buyInsuranceCredit,
    (visit) => {
      // The card has to be one of the customer's own. This is checked before `hire`, so an unknown
      // card doesn't touch the quote.
      const card = payersOf(visit.customer).cards.find(({ number }) => number === visit.body.numeroCartao);
      if (!card) throw refuse(422, 'Cartão inválido');
      return hire(visit, { card });
    },
    { fields: { ...BOUGHT, numeroContaCartao: ANY, dataExpiracao: ANY, nomeGravado: ANY, codigoTipoReversao: 2 } },
  ),
  answer(
    api.buyInsuranceBoleto,
    async (visit) => {
      const { bank, asker, customer } = visit;
      const quoted = orderedBy(visit);
      // A slip pays everything at once.
      Object.assign(quoted, { payer: { elsewhere: 'Boleto' }, instalments: 1 });
      // Has to follow the change to one instalment, so that the first premium is the whole amount.
      // The extra argument marks the policy as waiting for payment, unlike in `hire`.
      const policy = hireQuotation(BUSINESS_CATALOGUE, quoted, bank, customer, 'pagamento');
      const [amount] = policy.premiums;
      // The slip is due five days from the bank's clock. The last day on which it can be paid is
      // set separately, by `payableUntil`.
      const due = shift(bank.clock.now(), 5, 'd');
      policy.slip = bank.slips.issue({
        issuer: { name: 'Tervida' },
        payer: customer,
        amount,
        due,
        lastDay: payableUntil(policy),
        // Paying the slip is what starts the cover.
        onPaid: () => startCover(bank, policy, 'Primeira parcela paga'),
      });
      const { typedLine, barCode, cancel } = policy.slip;
      // Gets the slip's `cancel`, so that a policy that expires unpaid can withdraw its slip.
      expireUnpaid(bank, policy, cancel);
      const facts = [
        { label: 'Beneficiário', value: 'Tervida' },
        { label: 'Pagador', value: asker.name },
        { label: 'Vencimento', value: dayText(due) },
      ];
      // The same slip in two forms: the typed line as text and the code as bars.
      const blocks = [{ facts }, { text: formatTypedLine(typedLine) }, { bars: barCode }];
      const bloqueto = await drawPdf({ title: 'Boleto', amount: writeMoney(amount), blocks, issuedAt: bank.clock.now() });
      // A list with one entry, as `buyInsuranceBoleto` declares its answer.
      return [{ bloqueto, numeroProposta: policy.id }];
    },
    { fields: { ...BOUGHT, codigoTipoReversao: 12 } },
  ),
];

/**
 * `screen` has to match the key in `businessEntry`. The entry is limited to customers of kind
 * 'PJ'.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Seguros',
    place: 35,
    text: 'Seguro empresarial',
    description: 'Proteja o imóvel, os bens e o negócio',
    screen: 'BusinessInsuranceQuote',
    kinds: ['PJ'],
  },
];
