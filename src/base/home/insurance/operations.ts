import { gateway } from '@/core/request';

export interface InsuranceCard {
  title: string;
  /** The tab of the insurance area that shows it. */
  activeTab: string;
  /** "Até 12/10/2027", or what it costs. */
  description?: string;
  /** The customer has it. */
  isOwned?: boolean;
}

/** What protects the customer already, or could. */
export interface ProtectionProduct {
  title: string;
  key: string;
  iconName?: string;
  bundleName?: string;
  /** Only on a phone that may move money. */
  financialTransaction?: boolean;
  bundleParams?: {
    /** `screen` is an action of the phone's own renderer. */
    isRendered?: boolean;
    screen?: string;
    /** A screen of the bundle. */
    route?: string;
    [more: string]: unknown;
  };
}

export interface Insurances {
  insurances: InsuranceCard[];
  /** The tab that shows them all. */
  activeTabButtonAll?: string;
  protectionLevel?: { owned: ProtectionProduct[]; offered: ProtectionProduct[] };
}

export const findInsurances = gateway('seg-home').post<void, Insurances>('v1/seguros');

/** Proposals that the customer has made, and that aren't a policy yet. */
export const findInsuranceProposals = gateway('als').get<void, InsuranceCard[], { propostas?: InsuranceCard[] }>(
  'v2/proponente/propostas/widget',
  { read: ({ propostas = [] }) => propostas },
);

/** The proposals stand first. The widget does without them when they don't come. */
export async function loadInsurances(): Promise<Insurances> {
  const [found, proposals] = await Promise.all([findInsurances(), findInsuranceProposals().catch(() => [])]);
  return { ...found, insurances: [...proposals, ...(found.insurances ?? [])] };
}
