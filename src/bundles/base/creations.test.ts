/*
 * Runs the creations of the table against the sandbox's bank while the answer to the creating
 * request gets lost, and expects the bank to hold exactly one more than before. A creation names
 * the operation that loses its answer, creates something through the application's functions
 * without opening screens, and counts what the bank has. The helpers above the table look up
 * cards, expenses and institutions at each call, because every case logs in again.
 */
import { expect, test } from 'vitest';
import type { Review } from '@/base/registration/addresses/address';
import { findAddresses, saveAddress } from '@/base/registration/addresses/operations';
import { signedSteps } from '@/base/registration/addresses/steps';
import { inputOf } from '@/cards/credential';
import { loadCards } from '@/cards/store';
import { createCard, findRecords } from '@/cards/virtual/consult';
import { requestCreateVirtualCard } from '@/cards/virtual/operations';
import { termsOf } from '@/cards/virtual/virtualCard';
import { DateUtil } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { requestListBankableItems, requestSaveProposal } from '@/credit/rural/funding/operations';
import { saveFunding } from '@/credit/rural/funding/save';
import { ALL_ACTIVITIES, requestLoansList } from '@/credit/rural/operations';
import { today } from '@/design-system/calendar/months';
import { bookCall, loadAppointments } from '@/insurance/calls/appointments';
import { registerScheduleRequest } from '@/insurance/calls/operations';
import { readQuotation } from '@/insurance/property/draft';
import { saveOwners } from '@/insurance/property/object/owners';
import { quotationsOf } from '@/insurance/property/register/sandbox';
import { homeOperations } from '@/insurance/residential/operations';
import { settle } from '@/journeys/order/settle';
import { gateway, lostAfter, prepareBank, pretendKit, sandbox } from '@/journeys/testing';
import { receiverOf } from '@/payments/checkout/pay-or-receive/asking/accounts';
import { createRequest } from '@/payments/checkout/pay-or-receive/asking/create';
import { createPaymentRequest } from '@/payments/checkout/pay-or-receive/asking/operations';
import { loadRequests } from '@/payments/checkout/pay-or-receive/requests/records';
import { findPortfolio, getSchedulings, includeScheduling } from '@/services/attendance/operations';
import { newVisit } from '@/services/attendance/service';
import { cartChanges } from '@/services/marketplace/cart/cart';
import { addToCart, findCart } from '@/services/marketplace/cart/operations';
import { participants } from '@/wealth/finance/banks/institutions';
import { loadLinkedBanks } from '@/wealth/finance/banks/store';
import { getCategoriesForRecategorization, named } from '@/wealth/finance/categories/operations';
import { addDivision, fetchTransactionDivision, insertDivision } from '@/wealth/finance/divisions/operations';
import { type FinanceEntry, inRequest } from '@/wealth/finance/entries/entry';
import { entriesQuery, fetchEvents } from '@/wealth/finance/entries/operations';
import { addEntry } from '@/wealth/finance/insert/addEntry';
import { insertEvent } from '@/wealth/finance/insert/operations';

prepareBank();

const institutions = async () => participants((await loadLinkedBanks('HOME')).banks);
/**
 * The period ends today unless the caller says otherwise, so an entry made during the test is
 * included. A missing list counts as empty.
 */
async function listEntries(lastDay = today()): Promise<FinanceEntry[]> {
  const query = entriesQuery({ firstDay: '2026-01-01', lastDay }, [], 100);
  return (await fetchEvents({ ...query, listaInstituicaoParticipante: await institutions() })).listaLancamento ?? [];
}

/** An expense with its category. It is at least two days old, because newer ones from other banks only arrive during the test. */
async function anExpense() {
  // Entries called 'Parte' are passed over, because the case that divides an expense uses this
  // name and has to find the same expense again when it counts.
  const isExpense = (entry: FinanceEntry) =>
    entry.codigoNaturezaContabilTransacao === 'D' && entry.textoDescricaoTransacao !== 'Parte';
  const [entry] = (await listEntries(DateUtil.add(today(), -2, 'd'))).filter(isExpense);
  const { listaCategoria = [] } = await getCategoriesForRecategorization();
  // Falls back to the first category if the list doesn't contain that of the entry.
  const category = listaCategoria.find(({ codigoCategoria }) => codigoCategoria === entry.codigoCategoria) ?? listaCategoria[0];
  return { key: inRequest(entry), category: named(category) };
}

const firstCard = async () => (await loadCards()).cards[0];
const proof = async () => inputOf(await firstCard(), '112233');

/**
 * One case of the table. Without a who, the test logs in its default customer.
 */
interface Creation {
  who?: 'marina' | 'sebastiao';
  /** The operation whose answer gets lost. */
  by: { path: string };
  /**
   * Has to settle after the whole creation, including any search for the lost answer, because the
   * test counts right afterwards. A rejection fails the test.
   */
  create(): Promise<unknown>;
  /**
   * Runs before and after the creation. The difference has to be 1, so what the customer already
   * had doesn't matter.
   */
  count(): Promise<number>;
}

const CREATIONS: Record<string, Creation> = {
  'a virtual card': {
    by: requestCreateVirtualCard,
    async create() {
      const card = await firstCard();
      const settings = { name: 'Assinaturas', expiry: '2030-01-01', purchases: 0, abroad: 'N', recurs: 'N', baseDay: '' };
      const amounts = { limit: Money.cents(100), purchaseLimit: Money.cents(0) };
      // The same card supplies the limits of the terms and the proof, so it's loaded once here.
      return createCard(card, termsOf({ ...settings, ...amounts }, card), await proof());
    },
    count: async () => (await findRecords(await firstCard(), await proof())).length,
  },
  'a rural proposal': {
    who: 'sebastiao',
    by: requestSaveProposal,
    async create() {
      const { listaItem = [] } = await requestListBankableItems({ indicadorPecuaria: 'N' });
      // Takes all items that the bank offers as options, so the case doesn't depend on the name of
      // one.
      return saveFunding({ isPecuario: false, options: listaItem, size: 2, productivity: 50 });
    },
    // Asks for all activities, so that the new proposal is counted whatever its activity.
    count: async () => (await requestLoansList({ codigoCliente: KovUser.mci, codigoAtividade: ALL_ACTIVITIES })).length,
  },
  "an insurer's call": {
    by: registerScheduleRequest,
    create: () => bookCall({ date: '06/03/2030', phones: ['(61) 99888-1001', ''] }),
    // A customer without appointments may get no list, which counts as 0.
    count: async () => (await loadAppointments()).listaDetalheAgenda?.length ?? 0,
  },
  'an owner of an insured home': {
    by: homeOperations.includeBeneficiary,
    async create() {
      // A real quotation from the bank, to which the test adds the insured object that the owners
      // belong to.
      const draft = {
        ...(await readQuotation(await homeOperations.includeQuotation())),
        currentInsuredObject: { id: '1' },
      } as any;
      // Changes are written into the same draft, so a second save starts from what the first one
      // left there.
      const save = () => saveOwners(homeOperations, draft, (changes) => Object.assign(draft, changes), [1]);
      // Here the lost answer reaches the caller as an error. The customer would try again, and the
      // repetition has to end with one owner, not two.
      await expect(save()).rejects.toThrow();
      await save();
    },
    // Looks into the sandbox's data directly. The last quotation is the one that create works on,
    // and without any quotation the count is 0.
    count: async () => quotationsOf(sandbox.bank.customers.marina).at(-1)?.owners.length ?? 0,
  },
  'a request for money': {
    by: createPaymentRequest,
    async create() {
      pretendKit();
      const receiver = receiverOf() as any;
      const form = { valor: 25, descricao: 'Pizza', indicadorBoleto: false };
      // One new entry isn't enough: the customer needs the QR code, so createRequest has to return
      // one although the answer to its request got lost.
      expect((await createRequest(form, receiver, {} as Navigation))?.paymentRequest.qrCode).toBeTruthy();
    },
    count: async () => (await loadRequests()).length,
  },
  'an address': {
    by: saveAddress,
    async create() {
      const address = { type: { value: 2, label: 'Comercial' }, logradouro: 'Rua A', numero: '1', bairro: 'Centro' };
      const review = { CEP: '70040-010', address: { ...address, cidade: 'Brasília - DF', codMunicipio: 9701 } } as Review;
      // The number comes from the bank, so a result that contains it shows that the address was
      // found again after the lost answer.
      expect(await signedSteps.ADD_ADDRESS.send(review, '11223344')).toMatchObject({
        numeroSequencialEndereco: expect.any(Number),
      });
    },
    count: async () => (await findAddresses()).length,
  },
  'a visit to a branch': {
    by: includeScheduling,
    async create() {
      const agency = { codigoAgencia: 1234, codigoUor: 481_234, nomeAgencia: 'Asa Norte', textoEndereco: '' };
      const when = { day: '19/05/2026', hour: '10:30', withManager: false };
      // The outcome has to carry the protocol number too, not just report that the visit exists.
      expect(await settle(newVisit({ agency, ...when, manager: await findPortfolio() }))).toMatchObject({
        answer: { numProtocolo: expect.any(Number) },
      });
    },
    count: async () => (await getSchedulings()).length,
  },
  'a product in the cart': {
    by: addToCart,
    create: () => cartChanges.add('401241', 'casa-jatoba', 1),
    // Counts pieces instead of lines, because adding a product twice can raise the quantity of one
    // line to 2. An empty cart gives 0.
    count: async () => (await findCart()).listaItemCarrinho?.[0]?.quantidadeProduto ?? 0,
  },
  'a part of an entry': {
    by: insertDivision,
    async create() {
      const { key, category } = await anExpense();
      // The part takes over the category of the expense, and its own text and amount come after
      // the spread so that they win.
      return addDivision(key, { ...category, textoDescricao: 'Parte', valorTransacao: 0.01 });
    },
    // Looks for the expense again instead of remembering it, which works because anExpense finds
    // the same one before and after.
    count: async () => (await fetchTransactionDivision((await anExpense()).key)).listaDivisao.length,
  },
  'an entry of the finance manager': {
    by: insertEvent,
    // Dated today, the last day of the period that the count below lists. A later date would leave
    // the entry out.
    create: async () =>
      addEntry({
        ...(await anExpense()).category,
        textoDescricao: 'Feira',
        valorTransacao: 12,
        codigoNaturezaContabilTransacao: 'D',
        dataTransacao: today(),
        timestampSolicitacaoSincronizacao: '',
        listaInstituicaoParticipante: await institutions(),
      }),
    // Counts by description, so other entries of the period don't disturb the result.
    count: async () => (await listEntries()).filter(({ textoDescricaoTransacao }) => textoDescricaoTransacao === 'Feira').length,
  },
};

test.each<[string, Creation]>(Object.entries(CREATIONS))(
  '%s is created once, even if the answer gets lost',
  async (_, { who = 'marina', by, create, count }: Creation) => {
    await sandbox.logIn(who);
    // Comes before the answer is made to get lost, so that this count isn't affected.
    const before = await count();
    // The bank still carries out the request, and just the answer to this operation is missing.
    // Other requests, such as those for the lists, work as usual.
    gateway.at(by, lostAfter);
    await create();
    // Giving up after a request that didn't arrive would leave the number as it was, and blindly
    // sending a second one would make it before + 2.
    expect(await count()).toBe(before + 1);
  },
);
