import { unchecked } from '@/core/navigation';
import { isYes } from '@/core/text';
import { sign } from '@/journeys/order/sign';
import { MissingAccount, type NewAccount } from '../../core/account';
import { TASKS } from '../../core/tasks';
import type { OpeningTask } from '../../core/useTask';
import { SERVICE } from '../passwords/operations';
import { sendPassword } from '../passwords/sendPassword';
import { uploadDocument } from '../photos/operations';
import { type Agreement, sendImage } from './operations';
import { getDocumentPdf } from './pdf';
import { useSignature } from './useSignature';

/** Young customers sign other documents than adults, even if they continue their request outside of its own bundle. */
export const isForYouth = ({ client, jobCode }: OpeningTask) =>
  client.variant === 'youth' || jobCode === TASKS.YOUTH_AGREEMENTS.code;

/** For the `alert` of `Loaded`: if there is no account yet, nothing can be signed, and the customer returns to the start. */
export const startingWithoutAccount = ({ navigation, client }: OpeningTask, error: Error | null) =>
  error instanceof MissingAccount ? { leave: () => unchecked(navigation).navigate(client.initialRoute) } : undefined;

/** A step isn't named by its place: when the applicant returns, the bank may list the documents in another order. */
const stepOf = ({ codigoTipoDocumento, nomeTipoDocumento, codigoFormularioInternet, numeroProtocoloVinculado }: Agreement) =>
  `upload ${[codigoTipoDocumento, nomeTipoDocumento, codigoFormularioInternet, numeroProtocoloVinculado]}`;

/** Sends all documents at the same time and waits for all of them, so that another try only repeats those that failed. */
async function sendSignedDocuments(task: OpeningTask, agreements: Agreement[]) {
  const upload = async (agreement: Agreement) =>
    uploadDocument({
      codigoTarefaSolicitacao: Number(task.jobCode),
      codigoTipoDocumento: agreement.codigoTipoDocumento,
      nomeExtensao: 'pdf',
      textoBase64FrenteArquivo: await getDocumentPdf(agreement),
    });
  const uploads = agreements.map(
    (agreement) => isYes(agreement.indicadorEnvioImagem) && task.once(stepOf(agreement), () => upload(agreement)),
  );
  await Promise.allSettled(uploads);
  await Promise.all(uploads);
}

/** Sends the documents one by one. */
async function sendYouthTerms(task: OpeningTask, terms: Agreement[]) {
  for (const term of terms) {
    const numeroProtocoloFilho = term.numeroProtocoloVinculado;
    const upload = async () => {
      const textoBase64FrenteArquivo = term.textoBase64FrenteArquivo ?? (await getDocumentPdf(term));
      return sendImage({ numeroProtocoloFilho, textoBase64FrenteArquivo, textoBase64FundoArquivo: '' });
    };
    await task.once(stepOf(term), upload);
  }
}

/**
 * Returns `signAgreements`, which gets the signature, sends the signed documents and opens the next task. If the password wasn't `typed`
 * on the screen, a sheet asks for it. `afterwards` is called before the next task opens.
 */
export function useSigning(task: OpeningTask, agreements: Agreement[] = [], afterwards?: () => void) {
  const isYouth = isForYouth(task);
  const documentTypes = agreements.map(({ codigoTipoDocumento }) => codigoTipoDocumento);
  const { isSigned, obtain } = useSignature(task, documentTypes);

  const askSignature = (account: NewAccount, typed?: string) =>
    sign({
      title: 'Assinar o contrato',
      text: isYouth ? 'Senha de 6 números. É a mesma do cartão.' : undefined,
      length: 6,
      typed,
      checksDevice: false,
      repeatable: true,
      send: (password) => sendPassword(task, account, SERVICE.SIGN, password),
    });

  async function signAgreements(account: NewAccount, typed?: string): Promise<void> {
    if (!(await obtain(() => askSignature(account, typed)))) return;
    const send = isYouth ? sendYouthTerms : sendSignedDocuments;
    await task.complete(() => send(task, agreements), { content: documentTypes, afterwards });
  }
  return { isSigned, signAgreements };
}
