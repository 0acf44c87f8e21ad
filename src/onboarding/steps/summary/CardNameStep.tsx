/*
 * Shows the shortened name that will be on the virtual card and saves it when the customer goes
 * on. The name comes from a query on the client's full name, and the customer can't edit it, so
 * the text shown is the text that `confirm` saves.
 */
import { optional, useAskedOnce } from '@/core/query';
import { Details, fact } from '@/journeys/pages/Details';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep, LoadedStep } from '../form/FormStep';
import { findPersonalName, saveCardName } from './operations';

export default function CardNameStep(props: TaskProps) {
  const task = useTask(props);
  const { name, protocol } = task.client;
  // Only the name varies; the size of 20 is fixed by the request's type, and the sandbox answers
  // only to that value.
  const query = useAskedOnce(() => findPersonalName({ funcaoE: 1, tipoPessoaE: 1, nomeE: name, tamanhoE: 20 }));
  // The bank has shortened the name itself, so it can do so again if it doesn't note this one.
  const confirm = (nomePersonalizadoCartaoVirtual: string) =>
    task.complete(() => optional(saveCardName({ numeroProtocoloSolicitacaoConta: protocol, nomePersonalizadoCartaoVirtual })), {
      content: nomePersonalizadoCartaoVirtual,
    });
  return (
    <LoadedStep task={task} query={query}>
      {({ nomePersonalizado }) => (
        <FormStep
          task={task}
          title="Assim fica o seu nome no cartão"
          text="Nomes longos são abreviados para caber."
          onSubmit={() => confirm(nomePersonalizado)}
        >
          <Details details={fact('Cartão virtual', nomePersonalizado)} />
        </FormStep>
      )}
    </LoadedStep>
  );
}
