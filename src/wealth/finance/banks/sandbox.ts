import { ANY, answer, described, type JourneyVisit, refuse, type SandboxJourney } from '@/sandbox';
import { hiddenBy, KOVARA, linksOf, OTHER_BANKS, sourcesOf, stampOf, type Visit } from '../books/sources/sandbox';
import { yesNo } from '../shared/gateway';
import { fetchBankList, updateBankView } from './operations';

/** How often the app has to ask before the other banks answer. */
const POLLS = 2;
/** In milliseconds. After money has moved at another bank, its data is old at once. */
const STAYS_FRESH = 3_600_000;

export const synchronisationOf = ({ customer }: Visit) =>
  customer.interim('finance synchronisation', () => ({ askedAt: new Date(0), pollsLeft: 0 }));

export function beginSynchronisation(visit: Visit) {
  const pollsLeft = linksOf(visit).length > 0 ? POLLS + 1 : 0;
  Object.assign(synchronisationOf(visit), { askedAt: visit.bank.clock.now(), pollsLeft });
}

/** Asks the other banks once more. Returns true while their answers are missing. */
function synchronise(visit: Visit): boolean {
  const now = visit.bank.clock.now();
  const state = synchronisationOf(visit);
  const hasChanged = visit.customer.otherAccounts.some(({ entries }) => (entries.at(-1)?.date ?? 0) > state.askedAt);
  if (+now - +state.askedAt > STAYS_FRESH || hasChanged) beginSynchronisation(visit);
  if (state.pollsLeft === 0) return false;
  state.pollsLeft -= 1;
  if (state.pollsLeft > 0) return true;
  for (const link of linksOf(visit)) if (!link.fails) link.syncedAt = now;
  return false;
}

const institutionsOf = (visit: Visit) => [KOVARA, ...linksOf(visit).map(({ institution }) => institution)];

const sequencesOf = (visit: Visit, brand: number) =>
  sourcesOf(visit).flatMap(({ institution, sequence }) => (institution.brand === brand ? [sequence] : []));

/** "P" if some of the bank's accounts and cards are hidden. */
function displayOf(visit: Visit, brand: number): string {
  const { brands, sequences } = hiddenBy(visit.customer);
  const all = sequencesOf(visit, brand);
  const off = all.filter((sequence) => sequences.has(sequence));
  if (brands.has(brand)) return 'N';
  return off.length === 0 ? 'S' : off.length < all.length ? 'P' : 'N';
}

export const answers = [
  answer(
    fetchBankList,
    (visit) => {
      const { customer, bank } = visit;
      const isUnderWay = synchronise(visit);
      const { brands } = hiddenBy(customer);
      const shown = linksOf(visit).filter(({ institution }) => !brands.has(institution.brand));
      const failed = shown.find(({ fails }) => fails);
      const [code, text] = isUnderWay
        ? ['2', 'Atualizando os dados dos seus outros bancos...']
        : failed
          ? ['3', `Não foi possível atualizar os dados do ${failed.institution.name}.`]
          : [];
      return {
        quantidadeListaInstituicao: institutionsOf(visit).length,
        listaInstituicao: institutionsOf(visit).map(({ code, brand, name }) => ({
          codigoInstituicao: code,
          numeroMarcaParticipanteOpenbanking: brand,
          nomeInstituicao: name,
          indicadorExibicaoDadoInstituicao: displayOf(visit, brand),
        })),
        indicadorAutorizacaoVincendoOpenFinance: yesNo(linksOf(visit).some(({ isExpiring }) => isExpiring)),
        indicadorVisualizacaoInstrucao: yesNo(customer === bank.customers.bento),
        indicadorVisualizacaoEspera: yesNo(isUnderWay && shown.some(({ syncedAt }) => !syncedAt)),
        indicadorVisualizacaoSincronizacao: yesNo(isUnderWay),
        timestampSolicitacaoSincronizacao: stampOf(synchronisationOf(visit).askedAt),
        codigoMensagemSincronizacao: code,
        textoMensagemSincronizacao: text,
      };
    },
    { fields: { numeroSequencialAcionamento: ANY, codigoTipoAcionamentoOperacao: ANY } },
  ),
  answer(
    updateBankView,
    (visit) => {
      const { numeroMarcaParticipanteOpenbanking: brand, indicadorExibicaoDadoInstituicao } = visit.body;
      if (!institutionsOf(visit).some((each) => each.brand === brand)) throw refuse(404, 'Instituição não encontrada');
      const { brands, sequences } = hiddenBy(visit.customer);
      brands[indicadorExibicaoDadoInstituicao === 'S' ? 'delete' : 'add'](brand);
      // Showing a bank whose accounts and cards are all hidden would have no effect, so show these too.
      if (!brands.has(brand) && displayOf(visit, brand) === 'N')
        for (const each of sequencesOf(visit, brand)) sequences.delete(each);
      return {};
    },
    { fields: { numeroMarcaParticipanteOpenbanking: ANY, indicadorExibicaoDadoInstituicao: ANY } },
  ),
];

function consentForm(visit: JourneyVisit) {
  const isLinked = (brand: number) => linksOf(visit).some(({ institution }) => institution.brand === brand);
  const optionsList = OTHER_BANKS.map(({ brand, name }) => ({ id: name, label: isLinked(brand) ? `${name} (renovar)` : name }));
  const screenParams = {
    hint: 'Open Finance',
    title: 'De qual banco você quer trazer os dados?',
    description: 'Saldos, lançamentos e cartões chegam ao Kov por <b>12 meses</b>.',
  };
  const items = [{ type: 'radioGroup', name: 'banco', label: 'Banco', required: true, optionsList }];
  const footerParams = { mainButton: { title: 'Autorizar', action: described.orderOf('consent') } };
  return described.screen('FormVIZ', 'Adicionar bancos', { items }, { screenParams, footerParams });
}

/** A new consent also repairs a connection that had stopped working. */
function consent(visit: JourneyVisit) {
  const institution = OTHER_BANKS.find(({ name }) => name === visit.params.banco);
  if (!institution) throw refuse(422, 'Escolha um banco');
  const links = linksOf(visit);
  const link = links.find((each) => each.institution === institution);
  if (link) Object.assign(link, { fails: false, isExpiring: false });
  else links.push({ institution });
  beginSynchronisation(visit);
  return described.done('Compartilhamento autorizado', { description: `Os dados do ${institution.name} chegam em instantes.` });
}

export const journeys: SandboxJourney[] = [
  { partnerName: 'openbank', serviceName: 'jrd-csnt-rcpt', start: consentForm, orders: { consent } },
];
