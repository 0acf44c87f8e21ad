import { gateway } from '@/core/request';

export interface InsuranceCard {
  title: string;
  /** The tab to open in the insurance area. */
  activeTab: string;
  /** The date on which it ends, such as "Até 12/10/2027", or its price. */
  description: string;
}

/** A kind of protection that the customer has or could have. */
export interface ProtectionProduct {
  title: string;
  key: string;
  iconName: string;
  bundleName: string;
  /** Only available on devices that may move money. */
  financialTransaction?: boolean;
  bundleParams?: {
    /** If true, `screen` is an action of the phone's native renderer. */
    isRendered?: boolean;
    screen?: string;
    /** A screen of the bundle. */
    route?: string;
    [more: string]: unknown;
  };
}

export interface Insurances {
  insurances: InsuranceCard[];
  /** The tab that shows all of them. */
  activeTabButtonAll?: string;
  protectionLevel?: { owned?: ProtectionProduct[]; offered?: ProtectionProduct[] };
}

export const findInsurances = gateway('seg-home').post<void, Partial<Insurances>>('v1/seguros');

interface Proposal {
  titulo: string;
  /** The tab to open in the insurance area. */
  aba: string;
  descricao: string;
}
/** The customer's insurance proposals that haven't become a policy yet. */
export const findInsuranceProposals = gateway('als').get<void, InsuranceCard[], { propostas?: Proposal[] }>(
  'v2/proponente/propostas/widget',
  {
    read: ({ propostas = [] }) =>
      propostas.map(({ titulo, aba, descricao }) => ({ title: titulo, activeTab: aba, description: descricao })),
  },
);

/** Proposals come first. If they can't be loaded, the widget only shows the policies. */
export async function loadInsurances(): Promise<Insurances> {
  const [found, proposals] = await Promise.all([findInsurances(), findInsuranceProposals().catch(() => [])]);
  return { ...found, insurances: [...proposals, ...(found.insurances ?? [])] };
}
