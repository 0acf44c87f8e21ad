import { useQuery } from '@tanstack/react-query';
import { KovError } from '@/core/errors';
import { queryClient } from '@/core/query';
import { json, persisted } from '@/core/storage';
import { currentLogin } from '@/core/user';
import { run } from '@/journeys/task/run';
import { BANKS_KEY, refreshFigures } from '../shared/cache';
import { yesNo } from '../shared/gateway';
import { type Bank, choosesAccounts, participants, selectedOf } from './institutions';
import { type BankList, fetchBankList, type RequestView, TypeRequestView, updateBankView } from './operations';

const MAX_QUANTITY_REQUEST_ALLOWED = 15;
const DEBOUNCE_WAIT_TIME = 1500;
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

function readBankList(list: BankList, requestCount: number): LinkedBanks {
  const { textoMensagemSincronizacao: text, codigoMensagemSincronizacao: code = '' } = list;
  return {
    banks: (list.listaInstituicao ?? []).map((bank) => ({
      code: bank.codigoInstituicao,
      brand: bank.numeroMarcaParticipanteOpenbanking,
      name: bank.nomeInstituicao,
      selected: ['S', 'T', 'P'].includes(bank.indicadorExibicaoDadoInstituicao ?? ''),
    })),
    isWaiting: list.indicadorVisualizacaoEspera === 'S',
    isSynchronizing: list.indicadorVisualizacaoSincronizacao === 'S',
    message: text ? { text, hasMoreInfo: code !== '' && code !== '2' } : undefined,
    timestamp: list.timestampSolicitacaoSincronizacao ?? '',
    isConsentExpiring: list.indicadorAutorizacaoVincendoOpenFinance === 'S',
    wantsOnboarding: list.indicadorVisualizacaoInstrucao === 'S',
    requestCount,
  };
}

/** The selection is also stored on the phone. At the next start, the server needs it to update the right banks. */
const storedSelection = persisted('BANKS_FS_SELECTED_BANK_LIST', json<Bank[]>([]), 'customer');
const keepSelection = (banks: Bank[]) => void storedSelection.set(selectedOf(banks)).catch(() => {});

const isUnderWay = (linked?: LinkedBanks) => Boolean(linked?.isWaiting || linked?.isSynchronizing);

const givenUp = (linked: LinkedBanks) => ({
  ...linked,
  isSynchronizing: false,
  message: { text: SYSTEM_ERROR, hasMoreInfo: true },
});

/** The banks as last loaded, without a new request. */
export const knownBanks = () => queryClient.getQueryData<LinkedBanks>(BANKS_KEY);

async function askForBanks(view: RequestView): Promise<LinkedBanks> {
  const login = currentLogin();
  const before = knownBanks();
  const goesOn = before && isUnderWay(before) && !queryClient.getQueryState(BANKS_KEY)?.error;
  const count = goesOn ? before.requestCount + 1 : 0;
  const stored = choosesAccounts() ? undefined : await storedSelection.get().catch(() => []);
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
  if (isUnderWay(before) && !isUnderWay(linked)) void refreshFigures();
  return linked;
}

const question = (view: RequestView) => ({ queryKey: BANKS_KEY, queryFn: () => askForBanks(view) });

/** Loads the banks once, without waiting for a synchronisation to finish. */
export const loadLinkedBanks = (view: RequestView) => queryClient.fetchQuery(question(view));

/** Call this after changes that affect the list. Returns false if it couldn't be reloaded. */
export async function reloadLinkedBanks(): Promise<boolean> {
  await queryClient.invalidateQueries({ queryKey: BANKS_KEY });
  return !queryClient.getQueryState(BANKS_KEY)?.error;
}

/** The customer's banks. During a synchronisation, the list reloads regularly as long as a screen shows it. */
export function useLinkedBanks(view: RequestView) {
  const { data, error, isFetching, refetch } = useQuery(
    {
      ...question(view),
      refetchInterval: ({ state }) =>
        !state.error && isUnderWay(state.data) && selectedOf(state.data?.banks ?? []).length > 0 && DEBOUNCE_WAIT_TIME,
    },
    queryClient,
  );
  return { data: error && data ? afterFailure(data) : data, error: isFetching ? null : error, refetch };
}

/** If a reload fails, keep using the known list, unless it was only a request to wait. */
function afterFailure(linked: LinkedBanks): LinkedBanks | undefined {
  if (linked.isWaiting) return undefined;
  return linked.isSynchronizing ? givenUp(linked) : linked;
}

/** Shows a hidden bank, or hides it. The list only changes if the server has saved it. */
export const toggleBank = ({ brand, selected }: Bank) =>
  run(async () => {
    await updateBankView({ indicadorExibicaoDadoInstituicao: yesNo(!selected), numeroMarcaParticipanteOpenbanking: brand });
    await queryClient.cancelQueries({ queryKey: BANKS_KEY });
    const before = knownBanks();
    if (!before) return;
    const banks = before.banks.map((bank) => (bank.brand === brand ? { ...bank, selected: !selected } : bank));
    queryClient.setQueryData<LinkedBanks>(BANKS_KEY, { ...before, banks });
    keepSelection(banks);
    void refreshFigures();
    if (selectedOf(banks).length > 0) void reloadLinkedBanks();
  });
