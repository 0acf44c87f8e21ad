/*
 * Asks who the advance is for: the employee or one of the dependants the bank knows. The employee
 * is put together locally and can be chosen at once, while dependants join the options when their
 * query answers. The choice is kept in the draft as a whole person, not just a code.
 */
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { nameOf, ownRegistration } from '../../employee-access/employee';
import type { Employee } from '../../employee-access/operations';
import { assistanceFlow } from '../flow';
import { listDependants } from '../operations';
import { RequestStep } from './RequestStep';

const loadDependants = async () => listDependants({ matricula: await ownRegistration() });

export default function SetBeneficiary({ employee, ...props }: FlowProps & { employee: Employee }) {
  const { draft, change, next } = useFlow(assistanceFlow, props);
  const query = useAnswer(loadDependants);
  // Code 0 stands for the employee, who isn't in the list of dependants.
  const self = { codigo: 0, nome: nameOf(employee), parentesco: 'Você' };
  // Until the dependants are there, or if they can't be loaded, the list has one person.
  const people = [self, ...(query.data ?? [])];
  // The radio buttons work with text ids, so codes are turned into text both for the options and
  // for finding the person again. The selected id depends on the beneficiary object and not on its
  // code, since the employee's code 0 would count as nothing chosen.
  return (
    <RequestStep navigation={props.navigation} draft={draft} title="Para quem é?" onNext={() => void next()}>
      <RadioButtonGroup
        name="code"
        required
        accessibilityLabel="Beneficiário"
        selectedId={draft.beneficiary && String(draft.beneficiary.codigo)}
        onSelect={(code) => change({ beneficiary: people.find(({ codigo }) => String(codigo) === code) })}
        options={people.map(({ codigo, nome, parentesco }) => ({ id: String(codigo), label: nome, description: parentesco }))}
      />
      <Loaded query={query} isPart>
        {() => null}
      </Loaded>
    </RequestStep>
  );
}
