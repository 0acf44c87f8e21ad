import { useAskedOnce } from '@/core/query';
import { streetOf } from '@/journeys/address/delivery';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { withCaptcha } from '../../core/captcha';
import type { OpeningClient } from '../../core/client';
import { clientNameOperation } from '../../core/operations';
import { type TaskProps, useTask } from '../../core/useTask';
import { findDefinitiveAddress, findTemporaryAddress } from '../address/operations';
import { FormStep, LoadedStep } from '../form/FormStep';
import { holdersOperation } from '../phone/operations';
import { listClientEmails } from './operations';

const getClientName = clientNameOperation(withCaptcha);
const requestHolders = holdersOperation(withCaptcha);

/** One request after the other, because the first one has to pass the captcha. */
async function loadRegistered({ mci, protocol }: OpeningClient) {
  const name = await getClientName({ mci });
  const ofRequest = { numeroProtocolo: protocol, codigoCliente: mci };
  const temporary = await findTemporaryAddress(ofRequest);
  const address = temporary?.textoLogradouro ? temporary : await findDefinitiveAddress(ofRequest);
  const phone = await requestHolders({ numeroProtocoloSolicitacaoConta: protocol });
  const emails = await listClientEmails({ codigoClienteOperador: mci, codigoClienteConsultar: mci });
  return [
    ...fact('Nome', name),
    ...fact('Endereço', address?.textoLogradouro && streetOf(address)),
    ...fact('Celular', phone && `(${phone.ddd}) ${phone.phoneNumber}`),
    ...fact('E-mail', emails.join('\n')),
  ];
}

export default function RegisteredDataSummary(props: TaskProps) {
  const task = useTask(props);
  const query = useAskedOnce(() => loadRegistered(task.client));
  return (
    <LoadedStep task={task} query={query}>
      {(details) => (
        <FormStep task={task} title="Confira seus dados" button="Confirmar" onSubmit={() => task.complete()}>
          <Details details={details} />
          <Note>Se algo mudou, você pode atualizar depois em Meu cadastro.</Note>
        </FormStep>
      )}
    </LoadedStep>
  );
}
