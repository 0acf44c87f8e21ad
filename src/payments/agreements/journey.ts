import { BUNDLES, KovApplicationContext, KovBundleNavigation } from '@/core/bundles';
import { KovNavigation } from '@/core/navigation';
import { defineFlow } from '@/journeys/flow/flow';
import { goHome } from '@/journeys/flow/goHome';
import { MODULE_NAME } from './constants';
import {
  alterarPropostaContratacao,
  type ContractNumbers,
  contractProductService,
  includeBic,
  type Settings,
  type Version,
} from './operations';
import { indicatorsOf, isPayment, type Product } from './products';

/** The same screens ship in two bundles. */
export const currentVersion = (): Version => (KovApplicationContext.isCurrentBundle(BUNDLES.GARANTIA) ? 'later' : 'base');

export function closeContractCentral() {
  if (currentVersion() === 'base') goHome();
  else if (!KovNavigation.moduleClose(MODULE_NAME)) KovBundleNavigation.closeBundle();
}

interface ContractDraft {
  version: Version;
  products: Product[];
  covenantContractingProposalNumber: number;
  /** Once the bank has written the contract. */
  contract?: ContractNumbers;
  /** Somebody else has set it up and signed it. */
  isSecondSignature?: boolean;
  /** After the signature: another one is missing. */
  awaitsSignature?: boolean;
}

export const contractFlow = defineFlow<ContractDraft>({
  steps: [
    {
      name: 'ContractPaymentProductSetup',
      applies: ({ products, isSecondSignature }) => !isSecondSignature && products.some(isPayment),
    },
    {
      name: 'ContractBillingSetup',
      applies: ({ products, isSecondSignature }) => !isSecondSignature && products.includes('bill'),
    },
    { name: 'ContractTermsSignature' },
  ],
});

/** Has the contract written anew when nothing is left to set up, so that the terms always show the last settings. */
export async function contractWhenReady({ covenantContractingProposalNumber }: ContractDraft, isReady: boolean) {
  if (!isReady) return {};
  return { contract: await contractProductService({ numeroPropostaContratacaoConvenio: covenantContractingProposalNumber }) };
}

export async function saveSettings(draft: ContractDraft, settings: Settings, isLast: boolean): Promise<Partial<ContractDraft>> {
  const numeroPropostaContratacaoConvenio = draft.covenantContractingProposalNumber;
  await alterarPropostaContratacao({ numeroPropostaContratacaoConvenio, ...indicatorsOf(draft.products), ...settings });
  return contractWhenReady(draft, isLast);
}

/** Tells the bank how far the customer has come. The journey goes on whatever becomes of it. */
export function gravarBic(pontoControle: number, products: Product[]): void {
  includeBic({
    pontoControle,
    indicadorCobranca: products.includes('bill'),
    indicadorPagamentoColaborador: products.includes('employeePayment'),
    indicadorPagamentoDiversos: products.includes('miscellaneousPayment'),
    indicadorDepositoIdentificado: products.includes('deposit'),
    indicadorCanalWeb: false,
    indicadorCanalMobile: true,
  }).catch(() => {});
}
