/*
 * Lets customers check the name, address, phone and e-mail that are registered for them before
 * they complete the task. `loadRegistered` collects these as one list of details, and may return a
 * failure next to what it has found so far. The screen then shows both: the failure as an alert
 * with a button to load again, and the details in the form.
 */
import { optional, useAskedOnce } from '@/core/query';
import { formatPhone } from '@/core/text/phone-number';
import { streetOf } from '@/journeys/address/delivery';
import { type Detail, Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { tryAgain } from '@/journeys/task/retry';
import { run } from '@/journeys/task/run';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { withCaptcha } from '../../core/captcha';
import type { OpeningClient } from '../../core/client';
import { findClientName } from '../../core/operations';
import { type TaskProps, useTask } from '../../core/useTask';
import { findDefinitiveAddress, findTemporaryAddress } from '../address/operations';
import { FormStep, LoadedStep } from '../form/FormStep';
import { holdersOperation } from '../phone/operations';
import { listClientEmails } from './operations';

const requestHolders = holdersOperation(withCaptcha);

/**
 * One request after the other, because the first one has to pass the captcha. If a later one fails, the customer is told, and still
 * sees what came before it.
 */
async function loadRegistered({ mci, protocol }: OpeningClient): Promise<{ details: Detail[]; failure?: Error }> {
  // Stands outside the `try`: without a name there is nothing to show, so this failure rejects the
  // whole query instead of arriving as `failure`.
  const details = fact('Nome', await findClientName({ mci }));
  try {
    const ofRequest = { numeroProtocolo: protocol, codigoCliente: mci };
    const temporary = await optional(findTemporaryAddress(ofRequest));
    // A temporary address counts only if it has a street. Otherwise the definitive one is
    // requested, and here an error does end the loading.
    const address = temporary?.textoLogradouro ? temporary : await findDefinitiveAddress(ofRequest);
    details.push(...fact('Endereço', address.textoLogradouro && streetOf(address)));
    const phone = await requestHolders({ numeroProtocoloSolicitacaoConta: protocol });
    details.push(...fact('Celular', phone && formatPhone(phone.ddd + phone.phoneNumber)));
    // The customer is both the one who asks and the one asked about, hence the same number twice.
    const emails = await listClientEmails({ codigoClienteOperador: mci, codigoClienteConsultar: mci });
    details.push(...fact('E-mail', emails.join('\n')));
    return { details };
  } catch (failure) {
    // Returned rather than thrown, so that the query succeeds and `details` survives. If the
    // e-mails fail, for example, the facts added for name, address and phone are still there.
    return { details, failure: failure as Error };
  }
}

export default function RegisteredDataSummary(props: TaskProps) {
  const task = useTask(props);
  const query = useAskedOnce(() => loadRegistered(task.client));
  // The failure is part of the query's data here, not its error, so it needs an alert of its own.
  useErrorAlert(query.data?.failure);
  // Repeats the whole sequence from the name on, not just the request that failed.
  const loadAgain = { label: tryAgain(), onPress: () => run(async () => query.refetch()) };
  return (
    <LoadedStep task={task} query={query} instead={{ label: 'Continuar sem conferir', onPress: () => task.complete() }}>
      {({ details, failure }) => (
        <FormStep
          task={task}
          title="Confira seus dados"
          button="Confirmar"
          other={failure && loadAgain}
          onSubmit={() => task.complete()}
        >
          <Details details={details} />
          <Note>Se algo mudou, você pode atualizar depois em Meu cadastro.</Note>
        </FormStep>
      )}
    </LoadedStep>
  );
}
