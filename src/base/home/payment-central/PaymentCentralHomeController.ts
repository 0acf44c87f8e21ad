import { AnalyticsCentral } from '@/core/analytics';
import { KovApplicationContext } from '@/core/bundles';
import { FeatureFlag } from '@/core/features';
import { type Navigation, type NavigationRecord, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { getFirstNewsTextByTitle, parsePublished } from '@/core/publisher';
import { json, persisted } from '@/core/storage';
import { KovUser } from '@/core/user';

/** The content of the payment central. The screen has default content, which the bank can override. */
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

/** The payment central has its own numbers for the kinds of target. */
export interface CentralItem {
  type: number | string;
  target?: string;
  params?: Record<string, any>;
  [more: string]: unknown;
}
const kinds: Record<number, number> = {
  1: NavigationTypes.SCREEN,
  2: NavigationTypes.RENDER,
  3: NavigationTypes.SCREEN, // a screen of another bundle
  4: NavigationTypes.OSTREL,
  5: NavigationTypes.NATIVE_SCREEN,
  6: NavigationTypes.SCREEN, // a screen that needs a released device
};

/** Loads the content of the payment central, and opens what the customer presses. */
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

  /**
   * Deletes the stored content. Otherwise faulty content would break the screen for weeks, even after the bank has corrected it.
   */
  static forgetHomeData = () => stored.remove();

  /** The bank can also disable this cache for a share of the phones. */
  async hasHomeDataCacheExpired({ lastAccess, data }: Stored, now: number): Promise<boolean> {
    if (!data || lastAccess + CACHE_TIME < now) return true;
    const device = await KovApplicationContext.getNicknameAndDeviceId().catch(() => undefined);
    return FeatureFlag.checkIfDeviceIsInPercentOfRule(device?.idDispositivo ?? '', 'DesligaCacheCentralPgto');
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
  // The target is the bundle, unless the record names both the bundle and its screen.
  if (kind === 3 && !item.targetBundle) return { ...record, target: undefined, targetBundle: item.target };
  if (kind === 6) return { ...record, checkAuthorization: true };
  return record;
}

/** If the request fails, the stored content is used for another period. If nothing is stored, the next visit tries again. */
async function refresh(home: Stored, now: number): Promise<Stored['data']> {
  const data = (await fetchContent()) ?? home.data;
  void stored.set({ lastAccess: now, data });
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
