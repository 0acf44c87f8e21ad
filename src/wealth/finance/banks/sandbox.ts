/*
 * Plays the server for the customer's banks in the sandbox: it lists them, shows or hides them,
 * and runs the forms that add or end a link. While a synchronisation is under way, each request
 * for the list moves it one step on, until the links get a new `syncedAt`. A new consent starts it
 * again. Links and hidden banks are kept with the books' sources, which the list reads afresh for
 * each answer.
 */
import { shift } from '@/core/date/shift';
import { ANY, answer, dayText, described, type JourneyVisit, type OtherBank, refuse, type SandboxJourney } from '@/sandbox';
import {
  hiddenBy,
  KOVARA,
  type Link,
  lapsedSince,
  linksOf,
  linkTo,
  OTHER_BANKS,
  sourcesOf,
  stampOf,
  unlink,
  type Visit,
} from '../books/sources/sandbox';
import { yesNo } from '../shared/gateway';
import { fetchBankList, INFOCARD_TYPE, mustPresentStatementItem, updateBankView } from './operations';

/** How often the app has to ask before the other banks answer. */
const POLLS = 2;
/** In milliseconds. After money has moved at another bank, its data is old at once. */
const STAYS_FRESH = 3_600_000;
/** For so many days, customers are told that a consent is about to end, and afterwards that it has ended. */
const DAYS_TO_RENEW = 30;

/**
 * The start value lies so far back that the first request for the list finds it out of date and
 * begins a synchronisation. Others change this object in place, which relies on `interim`
 * returning the same one each time.
 */
export const synchronisationOf = ({ customer }: Visit) =>
  customer.interim('finance synchronisation', () => ({ askedAt: new Date(0), pollsLeft: 0 }));

export function beginSynchronisation(visit: Visit) {
  // One more than `POLLS`, because `synchronise` takes one off in the same request: 3 becomes 2,
  // then 1, then 0. So two requests hear that data are under way, and the third gets the result.
  // Without links there is nothing to wait for.
  const pollsLeft = linksOf(visit).length > 0 ? POLLS + 1 : 0;
  Object.assign(synchronisationOf(visit), { askedAt: visit.bank.clock.now(), pollsLeft });
}

/** Asks the other banks once more. Returns true while their answers are missing. */
function synchronise(visit: Visit): boolean {
  const now = visit.bank.clock.now();
  const state = synchronisationOf(visit);
  // Looks only at the last entry of each account, so it relies on entries being in order of date.
  // An account without entries counts as unchanged.
  const hasChanged = visit.customer.otherAccounts.some(({ entries }) => (entries.at(-1)?.date ?? 0) > state.askedAt);
  // `beginSynchronisation` writes into the object that `state` already refers to, so the lines
  // below see the new count.
  if (+now - +state.askedAt > STAYS_FRESH || hasChanged) beginSynchronisation(visit);
  if (state.pollsLeft === 0) return false;
  state.pollsLeft -= 1;
  if (state.pollsLeft > 0) return true;
  // A link that fails keeps its old `syncedAt`, or none if it has never had data.
  for (const link of linksOf(visit)) if (!link.fails) link.syncedAt = now;
  return false;
}

/**
 * This bank comes first and is part of the count: with two links, the list has three institutions.
 */
const institutionsOf = (visit: Visit) => [KOVARA, ...linksOf(visit).map(({ institution }) => institution)];

const sequencesOf = (visit: Visit, brand: number) =>
  sourcesOf(visit).flatMap(({ institution, sequence }) => (institution.brand === brand ? [sequence] : []));

/** "P" if some of the bank's accounts and cards are hidden. */
function displayOf(visit: Visit, brand: number): string {
  // A hidden brand gives "N" whatever its sequences say. Otherwise, of three sequences, none
  // hidden gives "S", one gives "P" and all three give "N". A bank without sequences gives "S".
  const { brands, sequences } = hiddenBy(visit.customer);
  const all = sequencesOf(visit, brand);
  const off = all.filter((sequence) => sequences.has(sequence));
  if (brands.has(brand)) return 'N';
  return off.length === 0 ? 'S' : off.length < all.length ? 'P' : 'N';
}

/** What the app shows under the banks. With code 3, it also offers the screen with the state of each bank. */
function messageOf(visit: Visit, failed?: Link) {
  // A failure hides the news of an ended consent, since there is room for only one message.
  if (failed) return ['3', `Não foi possível atualizar os dados do ${failed.institution.name}.`];
  const lapsed = lapsedSince(visit, shift(visit.bank.clock.now(), -DAYS_TO_RENEW, 'd'));
  if (!lapsed) return [];
  const { institution, until } = lapsed;
  return ['2', `O ${institution.name} não aparece mais: sua autorização terminou em ${dayText(until)}. Toque em + para renovar.`];
}

export const answers = [
  answer(
    fetchBankList,
    (visit) => {
      const { customer, bank } = visit;
      // Must run before the rest, because it can change `askedAt` and `syncedAt`, which the answer
      // reads below.
      const isUnderWay = synchronise(visit);
      const { brands } = hiddenBy(customer);
      // Hidden banks are left out, so they neither report a failure nor make the customer wait for
      // their first data.
      const shown = linksOf(visit).filter(({ institution }) => !brands.has(institution.brand));
      const failed = shown.find(({ fails }) => fails);
      const soon = shift(bank.clock.now(), DAYS_TO_RENEW, 'd');
      // Both fields stay undefined during the synchronisation, so a failure is told only when it
      // has ended.
      const [codigoMensagemSincronizacao, textoMensagemSincronizacao] = isUnderWay ? [] : messageOf(visit, failed);
      return {
        quantidadeListaInstituicao: institutionsOf(visit).length,
        listaInstituicao: institutionsOf(visit).map(({ code, brand, name }) => ({
          codigoInstituicao: code,
          numeroMarcaParticipanteOpenbanking: brand,
          nomeInstituicao: name,
          indicadorExibicaoDadoInstituicao: displayOf(visit, brand),
        })),
        indicadorAutorizacaoVincendoOpenFinance: yesNo(linksOf(visit).some(({ until }) => until < soon)),
        indicadorVisualizacaoInstrucao: yesNo(customer === bank.customers.bento),
        indicadorVisualizacaoEspera: yesNo(isUnderWay && shown.some(({ syncedAt }) => !syncedAt)),
        indicadorVisualizacaoSincronizacao: yesNo(isUnderWay),
        timestampSolicitacaoSincronizacao: stampOf(synchronisationOf(visit).askedAt),
        codigoMensagemSincronizacao,
        textoMensagemSincronizacao,
      };
    },
    { fields: { numeroSequencialAcionamento: ANY, codigoTipoAcionamentoOperacao: ANY } },
  ),
  answer(
    updateBankView,
    (visit) => {
      const { numeroMarcaParticipanteOpenbanking: brand, indicadorExibicaoDadoInstituicao } = visit.body;
      // This bank is in the list too, so it can be hidden like the others. A brand that isn't
      // linked is refused before anything changes.
      if (!institutionsOf(visit).some((each) => each.brand === brand)) throw refuse(404, 'Instituição não encontrada');
      const { brands, sequences } = hiddenBy(visit.customer);
      // `brands` holds the hidden ones, so "S" removes the brand and any other value adds it.
      brands[indicadorExibicaoDadoInstituicao === 'S' ? 'delete' : 'add'](brand);
      // Showing a bank whose accounts and cards are all hidden would have no effect, so show these too.
      if (!brands.has(brand) && displayOf(visit, brand) === 'N')
        for (const each of sequencesOf(visit, brand)) sequences.delete(each);
      return {};
    },
    { fields: { numeroMarcaParticipanteOpenbanking: ANY, indicadorExibicaoDadoInstituicao: ANY } },
  ),
  answer(mustPresentStatementItem, (visit) => ({ indicadorApresentacao: yesNo(linksOf(visit).length < OTHER_BANKS.length) }), {
    fields: { codigoTipoItem: INFOCARD_TYPE },
  }),
];

/**
 * Linked banks stay among the options, marked "(renovar)", so one form serves to add and to renew.
 * The button for ending a link appears only if there is one.
 */
function consentForm(visit: JourneyVisit) {
  const linked = linksOf(visit).map(({ institution }) => institution);
  const optionsList = OTHER_BANKS.map((bank) => ({
    id: bank.name,
    label: linked.includes(bank) ? `${bank.name} (renovar)` : bank.name,
  }));
  const screenParams = {
    hint: 'Open Finance',
    title: 'De qual banco você quer trazer os dados?',
    description: 'Saldos, lançamentos e cartões chegam ao Kov por <b>12 meses</b>.',
  };
  const items = [{ type: 'radioGroup', name: 'banco', label: 'Banco', required: true, optionsList }];
  const footerParams = {
    mainButton: { title: 'Autorizar', action: described.orderOf('consent') },
    ...(linked.length > 0 && {
      secondaryButton: { title: 'Encerrar um compartilhamento', action: described.goTo('withdrawal') },
    }),
  };
  return described.screen('FormVIZ', 'Adicionar bancos', { items }, { screenParams, footerParams });
}

/**
 * Offers only linked banks. As in the other form, the option's id is the bank's name, which
 * `chosenIn` looks up.
 */
function withdrawalForm(visit: JourneyVisit) {
  const screenParams = {
    hint: 'Open Finance',
    title: 'Qual banco deve parar de enviar seus dados?',
    description: 'As contas e os cartões dele deixam de aparecer no Kov.',
  };
  const optionsList = linksOf(visit).map(({ institution: { name } }) => ({ id: name, label: name }));
  const items = [{ type: 'radioGroup', name: 'banco', label: 'Banco', required: true, optionsList }];
  const footerParams = { mainButton: { title: 'Encerrar', action: described.orderOf('withdraw') } };
  return described.screen('FormVIZ', 'Encerrar compartilhamento', { items }, { screenParams, footerParams });
}

/**
 * Shared by both orders. A missing or unknown name is refused here, before a link is made or
 * ended.
 */
function chosenIn({ params }: JourneyVisit): OtherBank {
  const institution = OTHER_BANKS.find(({ name }) => name === params.banco);
  if (!institution) throw refuse(422, 'Escolha um banco');
  return institution;
}

function consent(visit: JourneyVisit) {
  // The link has to exist before the synchronisation begins, because that counts the links. The
  // other way round, a customer's first bank would start with no polls, and its data would not be
  // fetched until the state is out of date again.
  const { institution } = linkTo(visit, chosenIn(visit));
  beginSynchronisation(visit);
  return described.done('Compartilhamento autorizado', { description: `Os dados do ${institution.name} chegam em instantes.` });
}

/**
 * Starts no synchronisation, since the data of the remaining banks stay as they are.
 */
function withdraw(visit: JourneyVisit) {
  const institution = chosenIn(visit);
  unlink(visit, institution);
  return described.done('Compartilhamento encerrado', { description: `O ${institution.name} não envia mais seus dados ao Kov.` });
}

/**
 * The keys under `screens` and `orders` are the names that the forms pass to `goTo` and `orderOf`,
 * so they have to be renamed together.
 */
export const journeys: SandboxJourney[] = [
  {
    partnerName: 'openbank',
    serviceName: 'jrd-csnt-rcpt',
    start: consentForm,
    screens: { withdrawal: withdrawalForm },
    orders: { consent, withdraw },
  },
];
