import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { KovApplicationContext } from '@/core/bundles';
import { FeatureFlag } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { clientOf, KovClientManager, type RequestAnswer } from '../core/client';
import { ParameterConstants } from '../core/codes';
import { OnboardingJobManager as jobs } from '../core/OnboardingJobManager';
import { listProtocols } from '../resume/operations';
import {
  type CpfCheck,
  checkCpf,
  checkExistentAccount,
  consultPilot,
  findClientInfo,
  findClientInfoOlder,
  type StoredAccount,
  startRequest,
} from './operations';
import { VisitorSession } from './VisitorSession';

// From the CPF to the request, for adults and young customers. The callers show the loading indicator.

export async function findOwnCpf(): Promise<string> {
  const find = FeatureFlag.isFeatureEnabled('QOR_MCI_OLD_OPERATION') ? findClientInfoOlder : findClientInfo;
  return (await find({ codigoCliente: Number(KovUser.personMci) })).cpfCgc;
}

export async function isInPilot(cpf: string): Promise<boolean> {
  // A phone that can't identify itself mustn't keep anybody from opening an account. The bank still expects both members.
  const device = await KovApplicationContext.getNicknameAndDeviceId().catch(() => ({ idDispositivo: '', apelido: '' }));
  const asked = { ...device, numeroCpfPessoa: cpf, codigoTipoSolicitacaoContaKovara: ParameterConstants.ONBOARDING_CODE };
  return isYes((await consultPilot(asked)).indicadorPiloto);
}

export const verifyReturn = (cpf: string, productCode = 0) =>
  checkCpf({
    numeroProtocoloSolicitacaoConta: 0,
    numeroCpfPessoa: cpf,
    codigoProdutoOferta: productCode,
    codigoVersaoFluxo: 1,
    codigoOrigemAcionamento: 1,
  });

/** The check only tells about one request. If the others can't be listed, the applicant continues with that one. */
async function hasSeveralRequests(): Promise<boolean> {
  const { mci } = KovClientManager.getClient();
  const answer = await listProtocols({ codigoCliente: mci }).catch(() => undefined);
  return (answer?.listaProtocolo?.length ?? 0) > 1;
}

export async function resumeRequest(check: CpfCheck, cpf: string, navigation: Navigation): Promise<void> {
  KovClientManager.update({ ...clientOf(check as RequestAnswer), cpf });
  await jobs.navigateToNextScreen(navigation, { hasSeveral: await hasSeveralRequests() });
}

interface Applicant {
  name?: string;
  student?: boolean;
  productCode?: number;
  guardianCpf?: string;
}

export async function createClient({ name, student = false, productCode, guardianCpf }: Applicant): Promise<void> {
  const { cpf } = KovClientManager.getClient();
  const answer = await startRequest({
    numeroCpfPessoa: cpf,
    nomeCliente: name,
    codigoProdutoOferta: productCode,
    indicadorEstudante: student ? 'S' : 'N',
    numeroCpfResponsavel: guardianCpf,
  });
  // The applicant may already have another product, which the answer then names, too.
  const offered = { productCode: answer.codigoProdutoOferta, productTitle: answer.nomeProdutoOferta };
  const client = { ...clientOf(answer), ...offered };
  KovClientManager.update({ ...client, student });
  const dimensions = { Mci: client.mci?.toString(), Produto: client.productTitle };
  VisitorSession.startMatomoSession(VisitorSession.VISITOR_AREA.ONBOARDING_PF, client.cpf ?? '', dimensions);
  // Not needed for customers who are logged in, since the bank knows their accounts. It only helps the bank's analysis, so don't
  // wait for it or report errors.
  if (!KovUser.isUserLoggedIn()) reportStoredAccounts(client.protocol).catch(() => {});
}

const storedAccounts = (): StoredAccount[] =>
  accounts
    .getAllClient({ PF: true })
    .flatMap((client) => client.accounts)
    .filter(({ accountNC, accountPF }) => accountNC?.cpf || (accountPF?.branch && accountPF.number))
    .map(({ accountNC, accountPF }) => ({
      numeroCpfPessoa: Number(accountNC?.cpf ?? 0),
      codigoDependencia: accountPF?.branch ?? 0,
      numeroContaCorrenteVinculado: accountPF?.number ?? 0,
    }));

async function reportStoredAccounts(numeroProtocoloSolicitacao: number) {
  const listaConta = storedAccounts();
  if (listaConta.length === 0) return;
  await checkExistentAccount({ numeroProtocoloSolicitacao, quantidadeOcorrenciaConta: listaConta.length, listaConta });
}

const PRESENTATIONS: Record<number, string | undefined> = {
  [ParameterConstants.CLIENT_CDC_PRODUCT_CODE]: 'CreditCardPresentation',
  [ParameterConstants.CLIENT_DIGITAL_ACCOUNT_PRODUCT_CODE]: 'DigitalAccountPresentation',
  [ParameterConstants.CLIENT_CDC_4_PRODUCT_CODE]: 'GenericCarouselPresentation',
};

/** Some products show an introduction before the first task. */
export async function openProduct(navigation: Navigation): Promise<void> {
  const { productCode, productTitle } = KovClientManager.getClient();
  const presentation = PRESENTATIONS[Number(productCode)];
  if (presentation) jobs.navigate(presentation, navigation, { productCode, productTitle });
  else await jobs.navigateToNextScreen(navigation);
}
