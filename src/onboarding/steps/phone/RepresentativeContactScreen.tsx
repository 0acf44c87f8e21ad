import { useState } from 'react';
import { orFailure, useAskedOnce } from '@/core/query';
import { formatPhone, splitPhone } from '@/core/text/phone-number';
import { Switch } from '@/design-system/components/choice/Switch';
import type { Values } from '@/design-system/form';
import { CardRows } from '@/journeys/pages/CardRows';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import type { OpeningClient } from '../../core/client';
import { type OpeningTask, type TaskProps, useTask } from '../../core/useTask';
import { FormStep, LoadedStep } from '../form/FormStep';
import { EmailField, PhoneField, validateEmail } from './fields';
import { findRepresentativeData, registerPhone } from './operations';
import { emailRegister, typedPhone } from './requests';

interface Known {
  phone?: string;
  email?: string;
  /** Why neither is known. The applicant can still type both. */
  failure?: Error;
}

async function findKnown({ ddd, phone, email, protocol, mciCompany }: OpeningClient): Promise<Known> {
  if (ddd && phone && email) return { phone: ddd + phone, email };
  const { data: known, failure } = await orFailure(
    findRepresentativeData({ numeroProtocoloSolicitacaoConta: protocol, codigoCliente: mciCompany }),
  );
  const { numeroDiscagemDiretaDistanciaCliente: area, numeroTelefoneCliente: number } = known ?? {};
  return { phone: area && number ? `${area}${number}` : undefined, email: known?.textoEmailCliente, failure };
}

/** The contact details of a company's representative. Those already on file can be used again. */
export default function RepresentativeContactScreen(props: TaskProps) {
  const task = useTask(props);
  const query = useAskedOnce(() => findKnown(task.client));
  useErrorAlert(query.data?.failure);
  return (
    <LoadedStep task={task} query={query}>
      {(known) => <Form task={task} known={known} />}
    </LoadedStep>
  );
}

function Form({ task, known }: { task: OpeningTask; known: Known }) {
  const [usesPhone, setUsesPhone] = useState(Boolean(known.phone));
  const [usesEmail, setUsesEmail] = useState(Boolean(known.email));

  function submit({ cell_phone = known.phone ?? '', email = known.email ?? '', emailConfirmation = known.email ?? '' }: Values) {
    if (!validateEmail(email, emailConfirmation)) return;
    async function register() {
      await registerPhone(typedPhone(task, splitPhone(cell_phone)));
      await emailRegister(task, email);
    }
    void task.complete(register, { content: [cell_phone, email] });
  }

  return (
    <FormStep task={task} title="Como falamos com quem representa a empresa?" onSubmit={submit}>
      <CardRows>
        {known.phone ? (
          <Switch
            label="Usar este celular"
            description={formatPhone(known.phone)}
            value={usesPhone}
            onValueChange={setUsesPhone}
          />
        ) : null}
        {known.email ? (
          <Switch label="Usar este e-mail" description={known.email} value={usesEmail} onValueChange={setUsesEmail} />
        ) : null}
      </CardRows>
      {!usesPhone && <PhoneField />}
      {!usesEmail && (
        <>
          <EmailField />
          <EmailField name="emailConfirmation" label="Repita o e-mail" />
        </>
      )}
    </FormStep>
  );
}
