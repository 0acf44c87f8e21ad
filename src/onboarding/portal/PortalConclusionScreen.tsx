/*
 * Shows the documents of a company's request, has them signed with the six-digit password and then
 * finishes the request. The list is loaded first, because its type codes go to useSignature and
 * the list itself goes out with both the signature and the final step. If the documents are
 * already signed, the password field gives way to a note and the button changes its label.
 */
import { useAskedOnce } from '@/core/query';
import { Caption } from '@/design-system/components/text/Caption';
import { showDocument } from '@/journeys/documents/showDocument';
import { sign } from '@/journeys/order/sign';
import { SecretField } from '@/journeys/secret/SecretField';
import { run } from '@/journeys/task/run';
import { type TaskProps, useTask } from '../core/useTask';
import { DocumentRows } from '../guided/DocumentRows';
import { AlreadySigned } from '../steps/agreements/AlreadySigned';
import type { RequestDocument } from '../steps/agreements/operations';
import { fetchRequestDocument } from '../steps/agreements/pdf';
import { useSignature } from '../steps/agreements/useSignature';
import { FormStep, LoadedStep } from '../steps/form/FormStep';
import { finishRequest, takeOverNotices } from './conclusion';
import { listDocuments, SIGNATURE, validatePassword } from './operations';

const TITLE = 'Leia e assine os documentos';

export default function PortalConclusionScreen(props: TaskProps) {
  const task = useTask(props);
  const query = useAskedOnce(() => listDocuments(task.identity));
  // Hooks must run on every render, so this one is called before the documents have loaded and
  // gets an empty list of codes until then.
  const { isSigned, obtain } = useSignature(task, query.data?.map((document) => document.codigoTipoDocumentoSolicitacao) ?? []);

  async function conclude(listaDocumento: RequestDocument[], secret: string) {
    // The count is taken from the list, so the two agree: two documents give a quantidadeDocumento
    // of 2.
    const documents = { quantidadeDocumento: listaDocumento.length, listaDocumento };
    const ask = () =>
      sign({
        title: TITLE,
        typed: secret,
        checksDevice: false,
        // Whatever takeOverNotices returns is dropped and replaced by an empty object, but its
        // failure still reaches sign.
        prepare: () => takeOverNotices(task).then(() => ({})),
        send: (senha) => validatePassword({ ...task.identity, ...SIGNATURE, ...documents, senha }),
        repeatable: true,
      });
    // The request is finished only if obtain gives a truthy result. Otherwise the applicant stays
    // on this screen and can try again.
    if (await obtain(ask)) await run(() => finishRequest(task, listaDocumento));
  }

  // Hands over a function instead of the file, so opening the list fetches no document; that waits
  // until a row is pressed.
  const read = (document: RequestDocument) =>
    showDocument(() => fetchRequestDocument(document), { fileName: 'Documento da conta.pdf' }, task.navigation);

  return (
    <LoadedStep task={task} query={query}>
      {(documents) => (
        <FormStep
          task={task}
          title={TITLE}
          button={isSigned ? 'Concluir o pedido' : 'Assinar e concluir'}
          onSubmit={({ senha }) => conclude(documents, senha)}
        >
          <DocumentRows documents={documents} nameOf={(document) => document.nomeTipoDocumentoSolicitacao} onPress={read} />
          {isSigned ? (
            <AlreadySigned />
          ) : (
            <>
              <Caption>Ao assinar, você declara que leu e aceita estes documentos.</Caption>
              <SecretField name="senha" label="Senha de 6 dígitos" length={6} />
            </>
          )}
        </FormStep>
      )}
    </LoadedStep>
  );
}
