/*
 * Lets the applicant choose a registered phone and sends the code to it. The listed phones are
 * turned into options that hold the full number for sending but show only its end. After the SMS
 * request the code screen receives both the phone and the masked label. A failed query, an empty
 * list and a usable list each lead to a different screen.
 */
import { useState } from 'react';
import { customerText } from '@/core/errors';
import { useAskedOnce } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Message } from '@/journeys/pages/Message';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { retry } from '@/journeys/task/retry';
import { run } from '@/journeys/task/run';
import { TaskScreen } from '../../core/TaskScreen';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep, LoadedStep } from '../form/FormStep';
import { phoneOf } from '../phone/operations';
import { sendSMS } from '../phone/requests';
import { listSecurityPhones, type SecurityPhone } from './operations';

/** The applicant hasn't proved their identity yet, so even the area code stays hidden. */
function optionsOf(listed: SecurityPhone) {
  // Entries from which `phoneOf` gets no phone become an empty array, which `flatMap` drops. If
  // none remain, the customer is told that there is no mobile number on file.
  const phone = phoneOf(listed);
  if (!phone) return [];
  const id = `${listed.numeroDiscagemDiretaInternacional}${phone.ddd}${phone.phoneNumber}`;
  // Only the last four digits are shown: 992225558 becomes "(xx) xxxxx - 5558". The `id` needs
  // country code, area code and number, because two phones may share those digits.
  return [{ id, label: `(xx) xxxxx - ${phone.phoneNumber.slice(-4)}`, phone }];
}

export default function SmsPhoneChoiceScreen(props: TaskProps) {
  const task = useTask(props);
  const { mci, protocol } = task.client;
  const query = useAskedOnce(async () => {
    const phones = await listSecurityPhones({ codigoCliente: mci, numeroProtocoloSolicitacaoConta: protocol });
    return phones.flatMap(optionsOf);
  });
  const [id, setId] = useState<string>();
  // The first phone is preselected, so `selected` is undefined only while there are no options.
  const selected = query.data?.find((option) => option.id === id) ?? query.data?.[0];

  const send = ({ phone, label: shown }: ReturnType<typeof optionsOf>[number]) =>
    run(async () => {
      // The order matters: if sending fails, the line below isn't reached and the code screen
      // doesn't open for a code that was never sent. `shown` goes along so that the next screen
      // can name the phone without disclosing more of it.
      await sendSMS(task, phone);
      task.navigate('HolderSmsCodeScreen', { phone, shown });
    });

  // Handled before `LoadedStep`, so that a failure gets this screen's own message and a retry that
  // repeats the query.
  if (query.error) {
    return (
      <TaskScreen task={task}>
        <Message
          iconName="ui-warning"
          title="Não foi possível buscar seus telefones"
          text={customerText(query.error)}
          action={retry(query.error, query.refetch, 'TENTAR NOVAMENTE')}
        />
      </TaskScreen>
    );
  }
  return (
    <LoadedStep task={task} query={query}>
      {(options) =>
        selected ? (
          <FormStep task={task} title="Para qual telefone enviamos o código?" onSubmit={() => send(selected)}>
            <RadioButtonGroup accessibilityLabel="Telefones" options={options} selectedId={selected.id} onSelect={setId} />
          </FormStep>
        ) : (
          <TaskScreen task={task}>
            <Message
              iconName="ui-warning"
              title="Não há celular no seu cadastro"
              text="Cadastre um número em uma agência e volte para continuar."
              action={talkToUs}
            />
          </TaskScreen>
        )
      }
    </LoadedStep>
  );
}
