/*
 * Shows the company's contract and has it signed with a six-digit password. The outer component
 * loads the confirmation and, apart from it, the list of other phones; `Contract` keeps the
 * switches and the state of the signing. Submitting saves the choices first and signs afterwards.
 * Once the contract is signed, the switches and the password give way to a button for sending the
 * documents.
 */
import { useState } from 'react';
import { useAskedOnce } from '@/core/query';
import { Switch } from '@/design-system/components/choice/Switch';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { SigningFooter } from '@/journeys/order/SigningFooter';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { onlyFor } from '@/journeys/secret/secret';
import { alertError, run } from '@/journeys/task/run';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { TaskScreen } from '../../core/TaskScreen';
import { type OpeningTask, type TaskProps, useTask } from '../../core/useTask';
import { AgreementList } from '../../steps/agreements/AgreementList';
import { AlreadySigned } from '../../steps/agreements/AlreadySigned';
import { useSigning } from '../../steps/agreements/signing';
import { LoadedStep } from '../../steps/form/FormStep';
import { ofCompany } from './account';
import { type Confirmation, getPhoneListRme, includeAdtIntention, loadConfirmation } from './confirmation';
import { excludeOptInWhatsapp } from './operations';

export default function CompanyConfirmationScreen(props: TaskProps<{ switchAdt?: boolean }>) {
  const task = useTask(props);
  const query = useAskedOnce(() => loadConfirmation(task));
  // The contract can be signed without them.
  const phones = useAskedOnce(() => getPhoneListRme(task.client));
  // The error is shown, but `data` stays undefined, so the contract appears without the note about
  // another phone.
  useErrorAlert(phones.error);
  return (
    <LoadedStep task={task} query={query}>
      {(loaded) => (
        <Contract
          task={task}
          {...loaded}
          hasOtherPhones={Boolean(phones.data?.listaDado?.length)}
          wantsAdt={task.params.switchAdt === true}
        />
      )}
    </LoadedStep>
  );
}

function Contract({
  task,
  account,
  agreements,
  details,
  ...more
}: Confirmation & { task: OpeningTask; hasOtherPhones: boolean; wantsAdt: boolean }) {
  const { client, navigation } = task;
  // The parameter is just the starting value. Later changes belong to the switch, and a new render
  // with the same props doesn't reset them.
  const [switchAdt, setSwitchAdt] = useState(more.wantsAdt);
  const [hasWhatsapp, setHasWhatsapp] = useState(more.hasWhatsapp);
  const [keepsWhatsapp, setKeepsWhatsapp] = useState(true);
  const [hasTried, setHasTried] = useState(false);
  const { isSigned, signAgreements } = useSigning(task, agreements);

  async function saveChoices() {
    // A removal needs both a switch that was shown and a customer who turned it off. Clearing
    // `hasWhatsapp` afterwards also keeps a second try, say after a wrong password, from
    // requesting the removal again.
    if (hasWhatsapp && !keepsWhatsapp) {
      await excludeOptInWhatsapp(ofCompany(client));
      // This can't be undone on this screen, so the switch is hidden.
      setHasWhatsapp(false);
    }
    // The account is opened even if this fails.
    await task.once('advance', () => includeAdtIntention(client, switchAdt), String(switchAdt)).catch(alertError);
    // Tells `confirm` that it may go on, since it takes anything falsy from `run` as a failure.
    return true;
  }

  async function confirm(secret: string) {
    // A failed WhatsApp removal stops the signing here, whereas a failed overdraft choice was
    // already caught and doesn't. With a signed contract, saving is skipped, as the switches are
    // no longer shown.
    if (!isSigned && !(await run(saveChoices))) return;
    await signAgreements(account, secret);
    setHasTried(true);
  }

  // With this parameter the password screen replaces the password and returns to the contract
  // instead of completing a task.
  const passwordReset = () => task.navigate('TerminalPasswordScreen', { changePassword: true });
  // Without agreements there is nothing to sign, so the footer is left out. The link for a
  // forgotten password waits for a first try, except for pilot clients, who see it at once.
  const footer = agreements.length > 0 && (
    <>
      <SigningFooter action={isSigned ? 'Enviar documentos' : 'Assinar e abrir a conta'} needsPassword={!isSigned} length={6} />
      {!isSigned && (hasTried || client.isPilot) && <LinkNavigation label="Esqueci minha senha" onPress={passwordReset} />}
    </>
  );
  return (
    <TaskScreen task={task} title="Confira e assine o contrato" footer={footer}>
      <ScreenForm onSubmit={({ secret }) => void onlyFor(secret, confirm(secret))}>
        <AgreementList agreements={agreements} navigation={navigation} />
        <Details title="A conta da empresa" details={details} />
        {more.hasOtherPhones && <Note>Outro celular seu já recebe avisos do Kov. Os da empresa chegam neste.</Note>}
        {isSigned ? (
          <AlreadySigned />
        ) : (
          <CardRows>
            <Switch
              label="Adiantamento a depositante"
              description="Cobre um débito quando falta saldo, com tarifa."
              value={switchAdt}
              onValueChange={setSwitchAdt}
            />
            {hasWhatsapp && <Switch label="Avisos por WhatsApp" value={keepsWhatsapp} onValueChange={setKeepsWhatsapp} />}
          </CardRows>
        )}
      </ScreenForm>
    </TaskScreen>
  );
}
