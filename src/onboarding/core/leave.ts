import { KovBundleNavigation } from '@/core/bundles';
import { KovError } from '@/core/errors';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { ask } from '@/journeys/asking/ask';
import { alertError, run } from '@/journeys/task/run';
import { acceptedOf } from './accepted';
import { KovClientManager } from './client';
import { splitStack } from './OnboardingJobManager';
import { cancelProtocol, cancelSolicitation } from './operations';
import { currentVariant } from './variant';

/** Closes the screens without asking. The bank keeps the request, but nothing of it stays on the phone. */
export function leaveOpening(navigation: Navigation): void {
  const below = splitStack(navigation).below.filter(({ name }) => name !== 'NewAccountChooseType');
  if (currentVariant().ownsBundle || below.length === 0) KovBundleNavigation.closeBundle();
  else KovNavigation.reset(below.length - 1, below, navigation);
  KovClientManager.clear();
}

export async function askToLeave(navigation: Navigation): Promise<void> {
  const document = KovClientManager.getClient().mciCompany ? 'o CNPJ da empresa' : 'seu CPF';
  const leaves = await ask({
    title: 'Quer sair agora?',
    text: `As etapas que você concluiu ficam guardadas. Para continuar depois, escolha o mesmo tipo de conta e informe ${document}.`,
    yes: 'Sair',
    no: 'Ficar',
  });
  if (leaves) leaveOpening(navigation);
}

function sendCancellation(requestType?: number) {
  const { variant, protocol, mci, mciCompany } = KovClientManager.getClient();
  if (mciCompany) {
    const company = { numeroProtocoloSolicitacaoConta: protocol, codigoClientePessoaJuridica: mciCompany };
    return cancelSolicitation({ codigoTipoSolicitacao: requestType, ...company });
  }
  return cancelProtocol({
    codigoTipoSolicitacao: requestType ?? currentVariant().requestType,
    codigoCliente: variant === 'youth' ? undefined : mci,
    numeroProtocoloSolicitacao: protocol,
  });
}

const GIVE_UP = {
  title: 'Cancelar o pedido?',
  text: 'O que você informou até aqui será descartado. Se mudar de ideia, será preciso fazer um novo pedido.',
  yes: 'Cancelar pedido',
  no: 'Manter pedido',
};

interface Cancelling {
  /** Replaces the texts of the question. Pass false if the screen has already asked. */
  question?: Partial<typeof GIVE_UP> | false;
  requestType?: number;
}

const isRefusedAgain = (failure: Error) => failure instanceof KovError && failure.perhapsDone === true;

/**
 * Cancels the request permanently and leaves. If the bank refuses, the customer is told and stays, unless an earlier try may have worked:
 * whoever begins again sees whether there still is a request.
 */
export async function cancelRequest(navigation: Navigation, { question, requestType }: Cancelling = {}): Promise<boolean> {
  if (question !== false && !(await ask({ ...GIVE_UP, ...question }))) return false;
  const isCancelled = await run(
    () => sendCancellation(requestType),
    (failure) => alertError(failure, { leave: isRefusedAgain(failure) ? () => leaveOpening(navigation) : undefined }),
  );
  if (!isCancelled) return false;
  void acceptedOf(KovClientManager.getClient()).clear();
  leaveOpening(navigation);
  return true;
}
