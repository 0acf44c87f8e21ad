import { useState } from 'react';
import { customerText } from '@/core/errors';
import { useAskedOnce } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { useFailureSheet } from '@/journeys/asking/useFailureSheet';
import { Message } from '@/journeys/pages/Message';
import { run } from '@/journeys/task/run';
import { TaskScreen } from '../../core/TaskScreen';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep, LoadedStep } from '../form/FormStep';
import { sendSMS } from '../phone/requests';
import { type ListedPhone, listSecurityPhones } from './operations';

const isComplete = (phone: ListedPhone) => Boolean(phone.numeroDiscagemDiretaDistancia && phone.numeroTelefone);

/** The applicant hasn't proved their identity yet, so even the area code stays hidden. */
function optionOf({ numeroDiscagemDiretaInternacional, numeroDiscagemDiretaDistancia, numeroTelefone }: ListedPhone) {
  const phone = { ddd: String(numeroDiscagemDiretaDistancia), phoneNumber: String(numeroTelefone) };
  const id = `${numeroDiscagemDiretaInternacional}${phone.ddd}${phone.phoneNumber}`;
  return { id, label: `(xx) xxxxx - ${phone.phoneNumber.slice(-4)}`, phone };
}

export default function SmsPhoneChoiceScreen(props: TaskProps) {
  const task = useTask(props);
  const { mci, protocol } = task.client;
  const query = useAskedOnce(async () => {
    const phones = await listSecurityPhones({ codigoCliente: mci, numeroProtocoloSolicitacaoConta: protocol });
    return phones.filter(isComplete).map(optionOf);
  });
  const [id, setId] = useState<string>();
  const selected = query.data?.find((option) => option.id === id) ?? query.data?.[0];

  useFailureSheet(query.error, (failure) => ({
    id: 'BOTTOM_SHEET_ERROR_SMS',
    icon: 'ui-warning',
    title: 'Não foi possível buscar seus telefones',
    text: customerText(failure),
    close: 'TENTAR NOVAMENTE',
    onConfirm: () => void query.refetch(),
  }));

  const send = ({ phone, label: shown }: ReturnType<typeof optionOf>) =>
    run(async () => {
      await sendSMS(task, phone);
      task.navigate('HolderSmsCodeScreen', { phone, shown });
    });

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
            />
          </TaskScreen>
        )
      }
    </LoadedStep>
  );
}
