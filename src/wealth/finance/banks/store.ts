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
  /** Nothing may be shown yet: a bank's first data are on their way. */
  isWaiting: boolean;
  /** What shows is right, and newer data are on their way. */
  isSynchronizing: boolean;
  /** How the synchronisation stands, where there is something to say. */
  message?: { text: string; hasMoreInfo: boolean };
  /** Of the last synchronisation that was asked for. */
  timestamp: string;
  isConsentExpiring: boolean;
  wantsOnboarding: boolean;
  /** How often the list was asked for again in this synchronisation. */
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

/** The phone's copy of the choice tells the gateway at the next start whose data to bring in. */
const storedSelection = persisted('BANKS_FS_SELECTED_BANK_LIST', json<Bank[]>([]), 'customer');
const keepSelection = (banks: Bank[]) => void storedSelection.set(selectedOf(banks)).catch(() => {});

const isUnderWay = (linked?: LinkedBanks) => Boolean(linked?.isWaiting || linked?.isSynchronizing);

const givenUp = (linked: LinkedBanks) => ({
  ...linked,
  isSynchronizing: false,
  message: { text: SYSTEM_ERROR, hasMoreInfo: true },
});

/** The banks as they were last told. */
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

/** Asks once, and doesn't wait for a synchronisation. */
export const loadLinkedBanks = (view: RequestView) => queryClient.fetchQuery(question(view));

/** After a change that the list tells of. False when it couldn't be renewed. */
export async function reloadLinkedBanks(): Promise<boolean> {
  await queryClient.invalidateQueries({ queryKey: BANKS_KEY });
  return !queryClient.getQueryState(BANKS_KEY)?.error;
}

/** The customer's banks. While their data are brought in, and a screen shows them, the gateway is asked again and again. */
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

/** A list that is known serves on when a later question fails, unless it only said to wait. */
function afterFailure(linked: LinkedBanks): LinkedBanks | undefined {
  if (linked.isWaiting) return undefined;
  return linked.isSynchronizing ? givenUp(linked) : linked;
}

/** Shows a bank that was hidden, or hides it. Nothing changes unless the gateway has kept it. */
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
