/*
 * Follows creations through the screens and messages when a request is refused, gets no clear
 * answer or is carried out without one. A case of the table creates entries that differ in one
 * detail, by which the tests find them in the bank's list. The long test checks that a similar
 * entry isn't mistaken for the customer's own and that repeating a doubtful one needs a
 * confirmation. The second checks that a different entry needs none, and the last covers a card
 * limit, for which the customer is led to the pending signatures.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { requestCardAdvance } from '@/base/profile/card-limit/operations';
import type { Review } from '@/base/registration/addresses/address';
import { findAddresses, saveAddress } from '@/base/registration/addresses/operations';
import { signedSteps } from '@/base/registration/addresses/steps';
import { hasCardPassword } from '@/cards/credential';
import { loadCards } from '@/cards/store';
import { requestCreateVirtualCard } from '@/cards/virtual/operations';
import { withSlashes } from '@/core/date';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { ProposalState } from '@/credit/rural/codes';
import { requestListBankableItems, requestSaveProposal } from '@/credit/rural/funding/operations';
import { saveFunding } from '@/credit/rural/funding/save';
import { listProposals, requestConsultProposal } from '@/credit/rural/operations';
import { areScreensCovered } from '@/design-system/overlay';
import { bookCall, loadAppointments } from '@/insurance/calls/appointments';
import { registerScheduleRequest } from '@/insurance/calls/operations';
import { press, pushScreen, see, seeScreen, type } from '@/journeys/flow/testing';
import { enterHome, prepareHome } from '@/journeys/flow/testing-bundles';
import { order } from '@/journeys/order/order';
import { answering, gateway, lostAfter, sandbox } from '@/journeys/testing';
import { receiverOf } from '@/payments/checkout/pay-or-receive/asking/accounts';
import { createRequest } from '@/payments/checkout/pay-or-receive/asking/create';
import { createPaymentRequest } from '@/payments/checkout/pay-or-receive/asking/operations';
import { loadRequests } from '@/payments/checkout/pay-or-receive/requests/records';
import { listChargesOfToday } from '@/payments/checkout/receiver/charges/charges';
import { getCurrentCovenant } from '@/payments/checkout/receiver/covenant/current';
import { newCharge } from '@/payments/checkout/receiver/issuing/draft';
import { issuingFlow } from '@/payments/checkout/receiver/issuing/flow';
import { postCharge } from '@/payments/checkout/receiver/issuing/operations';
import { billFlow } from '@/payments/checkout/receiver/slips/bills';
import { findBillCovenant, issueBill, listBills } from '@/payments/checkout/receiver/slips/operations';
import { createPixPaymentRequest, getTransactionsRequests } from '@/pix/charges/operations';
import { aCharge } from '@/pix/charges/testing';
import { chargeFlow } from '@/pix/charges/wizard/flow';
import { findPortfolio, getSchedulings, includeScheduling } from '@/services/attendance/operations';
import { newVisit } from '@/services/attendance/service';
import { participants } from '@/wealth/finance/banks/institutions';
import { loadLinkedBanks } from '@/wealth/finance/banks/store';
import { fetchTransactionDivision, insertDivision } from '@/wealth/finance/divisions/operations';
import { type FinanceEntry, inRequest } from '@/wealth/finance/entries/entry';
import { entriesQuery, fetchEvents } from '@/wealth/finance/entries/operations';
import { addEntry } from '@/wealth/finance/insert/addEntry';
import { insertEvent } from '@/wealth/finance/insert/operations';
import { everyScreen, openLast, seeSent } from './testing';

prepareHome(undefined, everyScreen);

/**
 * Read at each call, because the long test enters the home twice.
 */
const navigation = () => KovNavigation.navigation as Navigation;

/**
 * One case of the table. The names have to appear literally in the listed entries, because the
 * tests search the entries as JSON text.
 */
interface Creation {
  who?: 'aurora' | 'sebastiao';
  /** The request that creates the entry. */
  by: { path: string };
  /** Two entries that only differ in this. */
  names: [string, string];
  /**
   * Starts the creation without waiting for its outcome. The messages on the way have to be
   * answered by the test, which continues after this returns, so waiting here would block both.
   */
  create(name: string): unknown;
  /** The bank's list, in which the names are found. */
  list(): Promise<object[]>;
}

const CREATIONS: Record<string, Creation> = {
  'a slip': {
    who: 'aurora',
    by: issueBill,
    names: ['Ana', 'Rui'],
    // Opens the last step of the flow with a finished draft, in which the payer's name is the one
    // thing that varies.
    async create(nomePagador) {
      const { convenio: covenantData } = await findBillCovenant();
      const dadosBoleto = { valor: 50, dataVencimento: '25/05/2026', documentoPagador: '52998224725', nomePagador };
      openLast('BillInstructionsSummary', billFlow, { covenantData, dadosBoleto, instructions: {} });
      await press('Emitir boleto');
    },
    list: async () => listBills({ ...(await findBillCovenant()).convenio, codigoEstadoTituloCobranca: 1 } as never),
  },
  'a charge by Kov Pay': {
    who: 'aurora',
    by: postCharge,
    names: ['Bolo', 'Torta'],
    async create(receiveDescription) {
      const receiveTypeList = [{ paymentKindCode: 'DEB', checked: true }];
      // The description carries the name. Value and payment kind stay the same, so the two charges
      // can't be told apart by them.
      openLast('ChargeConfirmation', issuingFlow, newCharge({ receiveDescription, receiveValue: 5, receiveTypeList } as never));
      await press('Emitir cobrança');
    },
    list: async () => listChargesOfToday({ numeroConvenio: (await getCurrentCovenant()).numeroConvenio }),
  },
  'a Pix charge': {
    by: createPixPaymentRequest,
    names: ['Bolo', 'Torta'],
    async create(name) {
      openLast('PixRequestConfirmation', chargeFlow, aCharge({ name }));
      await press('Gerar QR Code');
    },
    list: () => getTransactionsRequests({ quantidadeLancamento: 50 }),
  },
  'a request for money': {
    by: createPaymentRequest,
    names: ['Pizza', 'Cinema'],
    // The void leaves the request running, because its messages are still to be answered.
    create: (descricao) =>
      void createRequest({ valor: 25, descricao, indicadorBoleto: false }, receiverOf() as never, navigation()),
    list: loadRequests,
  },
  'a virtual card': {
    by: requestCreateVirtualCard,
    names: ['Livros', 'Viagem'],
    async create(name) {
      const [card] = (await loadCards()).cards;
      pushScreen('VirtualCardCreation', { cardAccountNumber: card.numeroContaCartao });
      await type('Apelido', name);
      await type(/^Limite do cartão virtual/, '10000');
      await press('Criar cartão');
      // The password is asked for if none is held for this card. Otherwise the dialog doesn't
      // open, and typing into it would fail.
      if (hasCardPassword(card)) return;
      await type(/^Senha/, '112233');
      await press(/^Avançar$/i);
    },
    // The virtual cards are among the customer's cards and are found by their nickname.
    list: async () => (await loadCards()).cards,
  },
  'a rural proposal': {
    who: 'sebastiao',
    by: requestSaveProposal,
    names: ['Soja', 'Milho'],
    async create(name) {
      const { listaItem = [] } = await requestListBankableItems({ indicadorPecuaria: 'N' });
      // Keeps just the item with this name, so the two proposals have the same area and
      // productivity but a different crop.
      const options = listaItem.filter(({ textoDescricaoItem }) => textoDescricaoItem === name);
      void saveFunding({ isPecuario: false, options, size: 2, productivity: 50 }, navigation());
    },
    list: listProposals,
  },
  'a rural proposal for another area': {
    who: 'sebastiao',
    by: requestSaveProposal,
    names: ['217', '349'],
    // The name is the area as text. Numbers like 217 and 349 are unusual enough for the search in
    // the JSON text; a 2 would also be found in dates and codes.
    async create(size) {
      const { listaItem = [] } = await requestListBankableItems({ indicadorPecuaria: 'N' });
      void saveFunding({ isPecuario: false, options: listaItem, size: Number(size), productivity: 50 }, navigation());
    },
    // The area is looked for in the details of the proposals, which are requested one by one.
    // Filtering by state first saves the requests for those no longer being filled in.
    async list() {
      const open = (await listProposals()).filter(
        ({ codigoEstadoProposta }) => codigoEstadoProposta === ProposalState.FILLING_IN,
      );
      return Promise.all(open.map(({ numeroProposta }) => requestConsultProposal({ numeroProposta, numeroVersaoProposta: 1 })));
    },
  },
  'an address': {
    by: saveAddress,
    names: ['Rua A', 'Rua B'],
    create(logradouro) {
      const place = { logradouro, numero: '1', bairro: 'Centro', cidade: 'Brasília - DF', codMunicipio: 9701 };
      const address = { ...place, type: { value: 2, label: 'Comercial' } };
      // Left running like the others, and with a last step that does nothing, so the test stays
      // where it is.
      void signedSteps.ADD_ADDRESS.sign({ CEP: '70040-010', address } as Review, () => {});
    },
    list: findAddresses,
  },
  "an insurer's call": {
    by: registerScheduleRequest,
    names: ['06.03.2030', '07.03.2030'],
    // The names have dots as in the bank's list, while bookCall gets slashes: '06.03.2030' becomes
    // '06/03/2030'.
    create: (day) => void bookCall({ date: withSlashes(day), phones: ['(61) 99888-1001', ''] }),
    list: async () => (await loadAppointments()).listaDetalheAgenda,
  },
  'a visit to a branch': {
    by: includeScheduling,
    names: ['10:30', '11:00'],
    async create(hour) {
      const agency = { codigoAgencia: 1234, codigoUor: 481_234, nomeAgencia: 'Asa Norte', textoEndereco: '' };
      const visit = newVisit({ agency, day: '19/05/2026', hour, withManager: false, manager: await findPortfolio() });
      // An empty leave keeps the order from moving to another screen when it ends, so the messages
      // can be checked in place.
      void order({ ...visit, leave: () => {} });
    },
    list: getSchedulings,
  },
  'an entry of the finance manager': {
    by: insertEvent,
    names: ['Rifa', 'Bazar'],
    async create(textoDescricao) {
      // The date is the last day of the period that listEntries uses by default, so the new entry
      // is in the list.
      const entry = { textoDescricao, valorTransacao: 12, codigoNaturezaContabilTransacao: 'D', dataTransacao: '2026-05-15' };
      const { banks } = await loadLinkedBanks('HOME');
      const category = { codigoGrupoCategoria: 1, codigoCategoria: 11 };
      void addEntry({ ...entry, ...category, listaInstituicaoParticipante: participants(banks) } as never, () => {});
    },
    list: () => listEntries(),
  },
  'a part of an entry': {
    by: insertDivision,
    names: ['Pão', 'Leite'],
    async create(name) {
      // The screen gets the same expense that the list below asks for; otherwise the new part
      // would be looked for in another entry.
      pushScreen('TransactionDivision', await anExpense());
      await type('Descrição', name);
      await type('Valor', '1');
      await press('Salvar divisão');
    },
    list: async () => (await fetchTransactionDivision(await anExpense())).listaDivisao,
  },
};

/**
 * Fixed days instead of today's date keep the period the same for every call. A missing list
 * counts as empty.
 */
async function listEntries(lastDay = '2026-05-15') {
  const { banks } = await loadLinkedBanks('HOME');
  const query = entriesQuery({ firstDay: '2026-05-01', lastDay }, [], 100);
  return (await fetchEvents({ ...query, listaInstituicaoParticipante: participants(banks) })).listaLancamento ?? [];
}

async function anExpense() {
  // The period ends on 10 May, before the 15 May of the entries created above, so none of those
  // can be picked. The first expense is then the same one at each call.
  const entry = (await listEntries('2026-05-10')).find((each) => each.codigoNaturezaContabilTransacao === 'D');
  return inRequest(entry as FinanceEntry);
}

test.each(Object.entries(CREATIONS))('%s is created once, and no other is taken for it', async (_name, creation) => {
  const { who = 'marina', by, names, create, list } = creation;
  await enterHome(() => sandbox.logIn(who));
  // Returns how many entries contain the first and the second name. If both start at 0, the test
  // goes from [0, 0] to [1, 0] and ends at [1, 1].
  const count = async () => {
    const entries = (await list()).map((entry) => JSON.stringify(entry));
    return names.map((name) => entries.filter((entry) => entry.includes(name)).length);
  };
  // The first name plays somebody else's entry, the second the customer's own. Existing entries
  // are taken into account by comparing with these numbers.
  const [others, own] = await count();

  // Somebody else's request, which only arrives while the customer sends theirs.
  let arrive: () => Promise<unknown> = async () => {};
  // Holds the request back: arrive keeps the means to deliver it later, while the application
  // hears a refusal. A refusal leaves no doubt, so the next creation goes out without a question.
  gateway.at(by, (pass) => {
    arrive = pass;
    return answering(422, { error: 'Agora não' })(pass);
  });
  await create(names[0]);
  // The request has to be out before the next handler is set; otherwise arrive would still be the
  // empty function.
  await seeSent(by, 1);
  await press(/^ok$/i);

  // The customer's own never arrives.
  gateway.at(by, (pass) => arrive().then(() => answering(504)(pass)));
  // While this one is under way, the held request reaches the bank, so a new and nearly equal
  // entry appears at just the wrong moment.
  await create(names[1]);
  await seeSent(by, 2);
  // The entry that appeared has another name, so the application may not report success. It has to
  // admit that it doesn't know.
  await see(/^Ainda não sabemos se/);
  await press(/^ok$/i);
  // Somebody else's entry is there, and the customer's own isn't.
  expect(await count()).toEqual([others + 1, own]);

  // The phone's storage outlives a restart.
  KovUser.clear();
  await enterHome(() => sandbox.logIn(who));
  // This time, the bank creates it, but its answer gets lost.
  gateway.at(by, lostAfter);
  // Equal to the attempt whose outcome is unknown, which the phone still remembers after the
  // restart. Therefore a question comes before the request.
  await create(names[1]);
  await see('Isso talvez já tenha sido feito');
  await press(/mesmo assim$/);
  // The third request goes out after the confirmation. Without the question answered, the number
  // would stay at 2.
  await seeSent(by, 3);
  // Waits for the messages and dialogs to go, because the next line looks just once and could
  // otherwise miss a message that is still to come.
  await waitFor(() => expect(areScreensCovered()).toBe(false));
  // The answer got lost again, but now the bank's list contains the customer's own entry, so no
  // doubt may remain.
  expect(screen.queryByText(/^Ainda não sabemos se/)).toBeNull();
  // One of each: the doubtful attempt and its repetition together made one entry.
  expect(await count()).toEqual([others + 1, own + 1]);
});

// The counterpart of the question above: a doubtful creation must not hold up one with another
// name. The cases are picked by their keys in CREATIONS, so renaming a key there has to be
// repeated here.
test.each(['a slip', 'a charge by Kov Pay', 'a Pix charge', 'a request for money', 'a virtual card', 'an address'])(
  'after %s whose answer got lost, another one is created without a question',
  async (name) => {
    const { who = 'marina', by, names, create } = CREATIONS[name];
    await enterHome(() => sandbox.logIn(who));
    // Stays in force for the second request too. Its outcome doesn't matter, because the test ends
    // as soon as it is sent.
    gateway.at(by, answering(504));
    await create(names[0]);
    await seeSent(by, 1);
    await see(/^Ainda não sabemos se/);
    await press(/^ok$/i);
    await create(names[1]);
    // This is the proof: a question would hold the second request back, the count would stay at 1
    // and the wait would fail.
    await seeSent(by, 2);
  },
);

// A higher limit isn't an entry in a list with a name of its own, so this case stands outside the
// table. The customer is shown where to look instead.
test('whoever loses the answer to a higher card limit lands where it would wait for a signature', async () => {
  await enterHome(() => sandbox.logIn('aurora'));
  gateway.at(requestCardAdvance, answering(504));
  // Opens the confirmation directly with the values that it needs, skipping the steps before it.
  pushScreen('ConfirmCardPJ', { confirmar: { valorLimiteSolicitado: 500, listaPortadores: [] } });
  await press(/^Pedir R/);
  await see(/Confira aqui/);
  await press(/^ok$/i);
  // Closing the message leads there, where a request that did arrive would be waiting.
  await seeScreen('PendingSignatures');
});
