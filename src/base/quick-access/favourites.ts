/*
 * Decides which shortcuts a customer sees and stores their choice. The options open to the
 * customer are ordered by the chosen ids or, before any choice, by ids published for companies and
 * then by the table's own order. The choice lives in a store for the customer that starts from the
 * account's preferences and changes only after keepPreference succeeds.
 */
import { BUNDLES } from '@/core/bundles';
import { NavigationTypes, type ScreenFor, screenRecord } from '@/core/navigation';
import { getFirstNewsTextByTitle, parsePublished } from '@/core/publisher';
import { useAnswer } from '@/core/query';
import { scopedStore } from '@/core/state';
import { KovUser } from '@/core/user';
import { type Entry, useEntries } from '@/journeys/entries';
import { keepPreference } from '@/journeys/task/keep-choice';

/**
 * Targets a bundle without naming a screen in it.
 */
const bundle = (targetBundle: string) => ({ type: NavigationTypes.SCREEN, targetBundle });
/**
 * The bundle is written last, so it wins over one that the screen's record may carry.
 */
const inBundle = (targetBundle: string, target: ScreenFor) => ({ ...screenRecord(target), targetBundle });

/**
 * Shared by two options with different targets. Since they have the same id, find returns
 * whichever comes first among the customer's options.
 */
const invest = { id: 'invest', label: 'Investir', iconName: 'business-graph-line' };

/** All possible shortcuts. Each customer gets those whose screen is for them. The first ones are shown until the customer chooses. */
const quickAccessOptions: Entry[] = [
  { id: 'pix', label: 'Pix', iconName: 'fin-pix', target: inBundle(BUNDLES.PIX, 'PixInitial') },
  { id: 'payments', label: 'Pagar', iconName: 'barcode', target: screenRecord('PaymentCentral') },
  { id: 'companyPayments', label: 'Pagar', iconName: 'barcode', target: screenRecord('PaymentPJ') },
  { id: 'transfer', label: 'Transferir', iconName: 'data-transfer', target: screenRecord('TransferCentralScreen') },
  { id: 'cards', label: 'Cartões', iconName: 'credit-card', target: screenRecord('CardTimeline') },
  { id: 'statement', label: 'Extrato', iconName: 'item-receive-details', target: bundle(BUNDLES.EXTRATO) },
  { ...invest, target: bundle(BUNDLES.INVESTIMENTO) },
  { ...invest, target: inBundle(BUNDLES.INVESTIMENTO, 'KovCashIndexScene') },
  { id: 'loans', label: 'Empréstimo', iconName: 'money-note-coin', target: bundle(BUNDLES.CREDITO) },
  { id: 'insurance', label: 'Seguros', iconName: 'ui-fave', target: bundle(BUNDLES.SEGUROS) },
  { id: 'qrCode', label: 'Ler QR Code', iconName: 'qr-code-reader', target: inBundle(BUNDLES.PIX, 'PixReadQRCode') },
  { id: 'pendencies', label: 'Pendências', iconName: 'transacao-pendente', target: screenRecord('PendingSignatures') },
  { id: 'help', label: 'Ajuda', iconName: 'ui-chat', target: screenRecord('CustomerServiceListScreen') },
  { id: 'registration', label: 'Cadastro', iconName: 'user-information', target: screenRecord('ProfileMenu') },
  { id: 'settings', label: 'Ajustes', iconName: 'ui-settings', target: screenRecord('GeneralSettings') },
];

/**
 * The store reads and keepFavourites writes under this key, so both must use the same one.
 */
const PREFERENCE = 'favorites';
export const MOST_FAVOURITES = 5;
const AT_FIRST = 4;

/** The shortcuts that the customer has chosen. Undefined before the first choice. */
const chosen = scopedStore('customer', () => ({ ids: KovUser.account?.preferences?.[PREFERENCE] as string[] | undefined }));

/**
 * An empty list counts as a choice too. Only undefined means that nothing was chosen yet.
 */
export const useHasChosen = () => chosen().ids !== undefined;

/** Ids of the shortcuts that the bank suggests to companies. */
async function findCompanyQuickAccess(): Promise<string[]> {
  const ids = parsePublished<unknown>(
    await getFirstNewsTextByTitle({ titulo: 'qel-pj-quickaccess', localizacao: 7, diretorio: 500697 }),
    [],
  );
  // Published text may parse to something other than a list, which then counts as no suggestion.
  return Array.isArray(ids) ? ids : [];
}

/** All options for this customer, with the chosen ones first. */
export function useFavourites(): { favourites: Entry[]; others: Entry[]; isSettled: boolean } {
  const options = useEntries(quickAccessOptions);
  const published = useAnswer(findCompanyQuickAccess, undefined, { enabled: KovUser.isPJ() });
  // Keeps the order of the ids and drops those without an option for this customer, as the empty
  // array vanishes in flatMap.
  const find = (ids: string[] = []) => ids.flatMap((id) => options.find((option) => option.id === id) ?? []);
  const { ids } = chosen();
  // The Set can remove repeats because find returns the same objects as options. If only
  // "statement" is published, it comes first and the next three options fill the row up to four.
  const first = [...new Set([...find(published.data), ...options])].slice(0, AT_FIRST);
  // An empty array is truthy, so a customer who removed all favourites gets none rather than the
  // first four.
  const favourites = ids ? find(ids) : first;
  // A stored choice doesn't depend on the published ids, so it needn't wait for them.
  const isSettled = ids !== undefined || !published.isLoading;
  return { favourites, others: options.filter((option) => !favourites.includes(option)), isSettled };
}

/** False if the phone couldn't store the choice. */
export async function keepFavourites(ids: string[]): Promise<boolean> {
  const isKept = await keepPreference(PREFERENCE, ids);
  // Updated only after the phone has stored the ids, so a failure leaves the former favourites on
  // display.
  if (isKept) chosen.setState({ ids });
  return isKept;
}
