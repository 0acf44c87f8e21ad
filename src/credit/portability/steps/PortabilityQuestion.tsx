/*
 * Asks for one text of the draft: the margin identifier, the contract number or the phone. The
 * route name selects the entry in QUESTIONS, which decides the wording, the input and the draft
 * member to fill.
 */
import { TextField, type TextFieldPropsType } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import type { FlowProps } from '@/journeys/flow/flow';
import { CreditPage } from '../../shared/CreditPage';
import { usePorting } from '../flow';

interface PortabilityField extends Pick<TextFieldPropsType, 'label' | 'hint' | 'type' | 'maxLength'> {
  member: 'marginId' | 'contractNumber' | 'phone';
  title: string;
}

/**
 * The keys must equal the route names in the bundle's screen table. A route without an entry would
 * make the destructuring in the component throw.
 */
const QUESTIONS: Record<string, PortabilityField> = {
  PortabilityMarginId: {
    member: 'marginId',
    title: 'Qual é a sua matrícula ou o seu benefício?',
    label: 'Matrícula ou benefício',
    hint: 'Está no contracheque ou no extrato do benefício.',
    type: 'digits',
    maxLength: 15,
  },
  PortabilityContractNumber: {
    member: 'contractNumber',
    title: 'Qual é o número do contrato?',
    label: 'Número do contrato',
    hint: 'Como está no outro banco, com letras e números.',
    maxLength: 40,
  },
  PortabilityContactNumber: {
    member: 'phone',
    title: 'Em qual telefone falamos com você?',
    label: 'Telefone',
    hint: 'Só ligamos se faltar alguma informação.',
    type: 'phone',
  },
};

/** Used for all steps that ask for a single text. */
export default function PortabilityQuestion(props: FlowProps) {
  const { draft, change, next, page } = usePorting(props);
  // Takes member and title out, so that only real field properties are spread into the TextField.
  const { member, title, ...field } = QUESTIONS[props.route.name];
  // The draft keeps the text as typed, and spaces at the ends go only on submitting: " 12A " is
  // stored as "12A".
  const value = draft[member] ?? '';
  return (
    <CreditPage
      {...page}
      title={title}
      onSubmit={() => void next({ [member]: value.trim() })}
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <TextField {...field} name={member} required value={value} onChangeText={(text) => change({ [member]: text })} />
    </CreditPage>
  );
}
