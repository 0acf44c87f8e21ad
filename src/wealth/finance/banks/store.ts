import { KovError } from '@/core/errors';
import { bankChanged, changeAnswer, keyedBy, reloadAnswer, useAnswer } from '@/core/query';
import { scopedStore } from '@/core/state';
import { json, persisted } from '@/core/storage';
import { isYes } from '@/core/text';
import { currentLogin } from '@/core/user';
import { run } from '@/journeys/task/run';
import { yesNo } from '../shared/gateway';
import { type Bank, choosesAccounts, participants, selectedOf } from './institutions';
import { type BankList, fetchBankList, type Institution, type RequestView, TypeRequestView, updateBankView } from './operations';

const MAX_QUANTITY_REQUEST_ALLOWED = 15;
const DEBOUNCE_WAIT_TIME = 1500;
const SYNCHRONIZING = 'Atualizando os dados dos seus outros bancos...';
const SYSTEM_ERROR = 'Seus outros bancos estão demorando para responder. Tente de novo em instantes.';

export interface LinkedBanks {
  banks: Bank[];
  /** Nothing can be shown yet, because a bank's first data are still missing. */
  isWaiting: boolean;
  /** The data shown are correct, but newer ones are on their way. */
  isSynchronizing: boolean;
  /** The state of the synchronisation, if there is anything to tell the customer. */
  message?: { text: string; hasMoreInfo: boolean };
  /** The time of the last requested synchronisation. */
  timestamp: string;
  isConsentExpiring: boolean;
  wantsOnboarding: boolean;
  /** How often the list has been loaded again during this synchronisation. */
  requestCount: number;
}

const isShown = ({ indicadorExibicaoDadoInstituicao: shown }: Institution) => isYes(shown) || ['T', 'P'].includes(shown);

function readBankList(list: BankList, requestCount: number): LinkedBanks {
  const isSynchronizing = isYes(list.indicadorVisualizacaoSincronizacao);
  const { listaInstituicao = [], textoMensagemSincronizacao: text, codigoMensagemSincronizacao: code = '' } = list;
  const ownMessage = isSynchronizing ? { text: SYNCHRONIZING, hasMoreInfo: true } : undefined;
  return {
    banks: listaInstituicao.map((bank) => ({
      code: bank.codigoInstituicao,
      brand: bank.numeroMarcaParticipanteOpenbanking,
      name: bank.nomeInstituicao,
      selected: isShown(bank),
    })),
    isWaiting: isYes(list.indicadorVisualizacaoEspera),
    isSynchronizing,
    message: text ? { text, hasMoreInfo: code !== '' && code !== '2' } : ownMessage,
    timestamp: list.timestampSolicitacaoSincronizacao,
    isConsentExpiring: isYes(list.indicadorAutorizacaoVincendoOpenFinance),
    wantsOnboarding: isYes(list.indicadorVisualizacaoInstrucao),
    requestCount,
  };
}

/** The selection is also stored on the phone. At the next start, the server needs it to update the right banks. */
const storedSelection = persisted('BANKS_FS_SELECTED_BANK_LIST', json<Bank[]>([]), 'customer');
const keepSelection = (banks: Bank[]) => void storedSelection.set(selectedOf(banks));

const isUnderWay = (linked?: LinkedBanks) => Boolean(linked?.isWaiting || linked?.isSynchronizing);

const givenUp = (linked: LinkedBanks) => ({
  ...linked,
  isSynchronizing: false,
  message: { text: SYSTEM_ERROR, hasMoreInfo: true },
});

/** The last answer. While the bank is synchronising, the next request has to continue from it. */
const last = scopedStore<{ linked?: LinkedBanks; hasFailed?: boolean }>('session', () => ({}));

/** The banks as last loaded, without a new request. */
export const knownBanks = () => last.getState().linked;

async function askForBanks(view: RequestView): Promise<LinkedBanks> {
  const login = currentLogin();
  const { linked: before, hasFailed } = last.getState();
  const goesOn = before && isUnderWay(before) && !hasFailed;
  const count = goesOn ? before.requestCount + 1 : 0;
  const stored = choosesAccounts() ? undefined : await storedSelection.get();
  const list = await fetchBankList({
    numeroSequencialAcionamento: count,
    codigoTipoAcionamentoOperacao: TypeRequestView[view],
    ...(stored && { listaInstituicaoParticipante: participants(stored) }),
  });
  const linked = readBankList(list, count);
  if (!login.isOver) keepSelection(linked.banks);
  if (isUnderWay(linked) && count + 1 >= MAX_QUANTITY_REQUEST_ALLOWED) {
    if (linked.isWaiting) throw new KovError(SYSTEM_ERROR);
    return givenUp(linked);
  }
  return linked;
}

/** All screens share one answer, whichever has asked. */
const findBanks = keyedBy(
  (_: RequestView) => undefined,
  async (view) => {
    const login = currentLogin();
    const wasUnderWay = isUnderWay(knownBanks());
    try {
      const linked = await askForBanks(view);
      if (!login.isOver) last.setState({ linked, hasFailed: false });
      if (wasUnderWay && !isUnderWay(linked)) setTimeout(renewFigures);
      return linked;
    } catch (error) {
      if (!login.isOver) last.setState({ hasFailed: true });
      throw error;
    }
  },
);

/** After a synchronisation, everything is outdated except the list of banks itself. */
function renewFigures() {
  bankChanged();
  changeAnswer(findBanks, 'HOME', (linked) => linked);
}

/** Loads the banks once, without waiting for a synchronisation to finish. */
export const loadLinkedBanks = (view: RequestView) => reloadAnswer(findBanks, view);

/** The customer's banks. During a synchronisation, the list reloads regularly as long as a screen shows it. */
export function useLinkedBanks(view: RequestView) {
  const { data, error, reloadError, isFetching, refetch } = useAnswer(findBanks, view, {
    every: (linked) =>
      !last.getState().hasFailed && isUnderWay(linked) && selectedOf(linked?.banks ?? []).length > 0 && DEBOUNCE_WAIT_TIME,
  });
  return { data: reloadError && data ? afterFailure(data) : data, error: isFetching ? null : (error ?? reloadError), refetch };
}

/** If a reload fails, keep using the known list, unless it was only a request to wait. */
function afterFailure(linked: LinkedBanks): LinkedBanks | undefined {
  if (linked.isWaiting) return undefined;
  return linked.isSynchronizing ? givenUp(linked) : linked;
}

/**
 * Shows a hidden bank, or hides it. The list only changes if the server has saved it. It is then loaded again, because the server
 * only updates the banks that are shown.
 */
export const toggleBank = ({ brand, selected }: Bank, view: RequestView) =>
  run(async () => {
    await updateBankView({ indicadorExibicaoDadoInstituicao: yesNo(!selected), numeroMarcaParticipanteOpenbanking: brand });
    const before = knownBanks();
    if (!before) return;
    const banks = before.banks.map((bank) => (bank.brand === brand ? { ...bank, selected: !selected } : bank));
    last.setState({ linked: { ...before, banks } });
    changeAnswer(findBanks, 'HOME', (linked) => ({ ...linked, banks }));
    keepSelection(banks);
    if (selectedOf(banks).length > 0) loadLinkedBanks(view).catch(() => {});
  });
