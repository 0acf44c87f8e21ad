import { AnalyticsCentral } from '@/core/analytics';
import { KovApplicationContext } from '@/core/bundles';
import { FeatureFlag } from '@/core/features';
import { type Navigation, type NavigationRecord, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { getFirstNewsTextByTitle, parsePublished } from '@/core/publisher';
import { json, persisted } from '@/core/storage';
import { KovUser } from '@/core/user';

/** What the payment central shows. The screen brings its own, over which the bank publishes changes. */
interface CentralData {
  balance: object;
  quickAccess: object[];
  automaticDebit: object;
  installment: object[];
  payment: object;
}

interface Stored {
  /** In seconds. */
  lastAccess: number;
  data?: Partial<CentralData>;
}

const CACHE_TIME = 6_220_800;
const stored = persisted('@PAYMENT_CENTRAL:home', json<Stored>({ lastAccess: 0 }), 'device');

const TAG = 'central_de_pagamentos';
const news = { titulo: 'qel-pf-central-pgto-home', diretorio: 505208, localizacao: 7 };

/** The payment central numbers its kinds of target in its own way. */
export interface CentralItem {
  type: number | string;
  target?: string;
  params?: Record<string, any>;
  [more: string]: unknown;
}
const kinds: Record<number, number> = {
  1: NavigationTypes.SCREEN,
  2: NavigationTypes.RENDER,
  3: NavigationTypes.SCREEN, // of another bundle
  4: NavigationTypes.OSTREL,
  5: NavigationTypes.NATIVE_SCREEN,
  6: NavigationTypes.SCREEN, // on a phone that may move money
};

/** Brings what the payment central shows, and opens what is pressed there. */
export class PaymentCentralHomeController {
  constructor(private readonly navigation: Navigation) {}

  async requestHomeData<Data extends CentralData>(defaults: Data, now = Date.now() / 1000): Promise<Data> {
    const home = await stored.get();
    const isOld = await this.hasHomeDataCacheExpired(home, now);
    const { balance, quickAccess, automaticDebit, installment, payment } = (isOld ? await refresh(home, now) : home.data) ?? {};
    return {
      balance: { ...defaults.balance, ...balance },
      quickAccess: quickAccess ?? defaults.quickAccess,
      automaticDebit: { ...defaults.automaticDebit, ...automaticDebit },
      installment: installment ?? defaults.installment,
      payment: { ...defaults.payment, ...payment },
    } as Data;
  }

  /** Else what can't be drawn would keep the screen shut for weeks after the bank has mended it. */
  static forgetHomeData = () => stored.remove().catch(() => {});

  /** The bank can also switch the cache off, for a share of the phones. */
  async hasHomeDataCacheExpired({ lastAccess, data }: Stored, now: number): Promise<boolean> {
    if (!data || lastAccess + CACHE_TIME < now) return true;
    const { idDispositivo } = await KovApplicationContext.getNicknameAndDeviceId();
    return FeatureFlag.checkIfDeviceIsInPercentOfRule(idDispositivo, 'DesligaCacheCentralPgto');
  }

  onRegionItemPress(item: CentralItem, region: string, id: string): Promise<boolean> {
    AnalyticsCentral.getInstance().sendPiwikEvent(TAG, 'click', `${region}||${id}`);
    const isBalance = Number(item.type) === 1 && item.target === 'Balance';
    return open(recordOfCentralItem(isBalance ? withCustomer(item) : item), this.navigation);
  }
}

const withCustomer = (item: CentralItem): CentralItem => ({
  ...item,
  params: { ...item.params, currentClientAccount: KovUser.account, currentClientMCI: KovUser.mci },
});

export function recordOfCentralItem({ type, ...item }: CentralItem): NavigationRecord {
  const kind = Number(type);
  const record = { ...item, type: kinds[kind] ?? NavigationTypes.SCREEN };
  if (kind === 3) return { ...record, target: undefined, targetBundle: item.target };
  if (kind === 6) return { ...record, checkAuthorization: true };
  return record;
}

/** After a failure what is stored serves for another period. Who has nothing stored asks again at the next visit. */
async function refresh(home: Stored, now: number): Promise<Stored['data']> {
  const data = (await fetchContent()) ?? home.data;
  await stored.set({ lastAccess: now, data }).catch(() => {}); // this visit has it all the same
  return data;
}

async function fetchContent(): Promise<Stored['data']> {
  try {
    const data = parsePublished<Stored['data']>(await getFirstNewsTextByTitle(news), undefined);
    if (!data) throw new Error('The published text is no record');
    return data;
  } catch (error) {
    AnalyticsCentral.getInstance().sendPiwikEvent(TAG, 'error', `FHO ${(error as Error).message}`);
    return undefined;
  }
}
