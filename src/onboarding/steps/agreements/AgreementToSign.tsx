/*
 * Asks for the 6-digit password as the signature, for products that don't sign on the list of
 * documents. The documents come with the navigation, and the account is looked up again here. The
 * footer submits the form, which passes account and password to signAgreements.
 */
import { useAskedOnce } from '@/core/query';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { SigningFooter } from '@/journeys/order/SigningFooter';
import { Loaded } from '@/journeys/pages/Loaded';
import { onlyFor } from '@/journeys/secret/secret';
import { findAccount } from '../../core/account';
import { TaskScreen } from '../../core/TaskScreen';
import { type TaskProps, useTask } from '../../core/useTask';
import { AlreadySigned } from './AlreadySigned';
import { ForgottenPassword } from './ForgottenPassword';
import type { Agreement } from './operations';
import { startingWithoutAccount, useSigning } from './signing';

export default function AgreementToSign(props: TaskProps<{ agreementList?: Agreement[] }>) {
  const task = useTask(props);
  // AgreementDocumentsScreen passes the list, and the parameter is optional, so it can be
  // undefined here.
  const { isSigned, signAgreements } = useSigning(task, task.params.agreementList);
  const query = useAskedOnce(() => findAccount(task));
  // After signing, the same form only sends the documents: the label changes and the footer no
  // longer asks for a password.
  const label = isSigned ? 'Enviar documentos' : 'Assinar contrato';
  return (
    <TaskScreen
      task={task}
      title="Assine com sua senha"
      text="Ela vale como sua assinatura nos documentos da tela anterior."
      footer={query.data && <SigningFooter action={label} needsPassword={!isSigned} length={6} autoFocus />}
    >
      <Loaded query={query} alert={startingWithoutAccount(task, query.error)} isPart>
        {(account) => (
          <ScreenForm onSubmit={({ secret }) => void onlyFor(secret, signAgreements(account, secret))}>
            {isSigned ? <AlreadySigned /> : <ForgottenPassword task={task} />}
          </ScreenForm>
        )}
      </Loaded>
    </TaskScreen>
  );
}
