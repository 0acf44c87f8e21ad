import { BUNDLES, KovApplicationContext, KovBundleNavigation } from '@/core/bundles';
import { KovError } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { defineFlow } from '@/journeys/flow/flow';
import { goHome } from '@/journeys/flow/goHome';
import { MODULE_NAME } from './constants';
import {
  alterarPropostaContratacao,
  type ContractNumbers,
  checkContractWithPendingSignature,
  contractProductService,
  includeBic,
  type PendingContract,
  type Settings,
  type Version,
} from './operations';
import { indicatorsOf, isPayment, type Product } from './products';

/** The same screens are part of two bundles, which use different versions of the services. */
export const currentVersion = (): Version => (KovApplicationContext.isCurrentBundle(BUNDLES.GARANTIA) ? 'later' : 'base');

export function closeContractCentral() {
  if (currentVersion() === 'base') goHome();
  else if (!KovNavigation.moduleClose(MODULE_NAME)) KovBundleNavigation.closeBundle();
}

interface ContractDraft {
  version: Version;
  products: Product[];
  covenantContractingProposalNumber: number;
  /** Chosen so far. */
  settings?: Settings;
  /** Set when the bank has created the contract. */
  contract?: ContractNumbers;
  /** Another user has set up the contract and signed it. */
  isSecondSignature?: boolean;
  /** Whether a second signature is needed after this one. Undefined if the bank hasn't said so. */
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

/** Creates the contract again once all settings are complete, so that the terms always match them. */
export async function contractWhenReady({ covenantContractingProposalNumber, version }: ContractDraft, isReady: boolean) {
  if (!isReady) return {};
  await contractProductService({ numeroPropostaContratacaoConvenio: covenantContractingProposalNumber });
  const contract = contractIn(await checkContractWithPendingSignature[version]());
  if (!contract) throw new KovError('Não foi possível preparar o contrato.');
  return { contract };
}

/** The contract that waits for a signature. */
export const contractIn = ({
  numeroPropostaFlexibilizacaoServico,
  numeroContratoFlexibilizacaoServico,
  numeroVersaoContrato,
}: PendingContract): ContractNumbers | undefined =>
  numeroPropostaFlexibilizacaoServico
    ? { numeroPropostaFlexibilizacaoServico, numeroContratoFlexibilizacaoServico, numeroVersaoContrato }
    : undefined;

/** Each change repeats the earlier settings, because it may replace the whole proposal. */
export async function saveSettings(draft: ContractDraft, chosen: Settings, isLast: boolean): Promise<Partial<ContractDraft>> {
  const numeroPropostaContratacaoConvenio = draft.covenantContractingProposalNumber;
  const settings = { ...draft.settings, ...chosen };
  await alterarPropostaContratacao({ numeroPropostaContratacaoConvenio, ...indicatorsOf(draft.products), ...settings });
  return { settings, ...(await contractWhenReady(draft, isLast)) };
}

/** Reports the current step to the bank. The journey continues even if that fails. */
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
