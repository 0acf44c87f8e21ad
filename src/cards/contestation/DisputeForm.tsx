/*
 * Collects the three texts of a dispute about a broken agreement: the problem, the contact with
 * the shop and what was agreed. They are kept in local state while the customer edits them and
 * enter the draft together on submit. The button sits in the footer and submits the form that is
 * in the body.
 */
import { useState } from 'react';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { TextAreaField } from '@/design-system/components/field/TextAreaField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { contestation } from './draft';
import { StepScreen } from './StepScreen';

/**
 * The label is also the id, so the selected id is the very text that is stored, shown for
 * confirmation and sent. Changing a label changes the request too.
 */
const optionsOf = (...texts: string[]) => texts.map((text) => ({ id: text, label: text }));
const problems = optionsOf('Não recebi o que comprei', 'Veio diferente ou com defeito', 'Cancelei e não houve estorno');
const contacts = optionsOf('Falei, mas não resolveu', 'Não consegui falar');

/** The customer describes what the shop has failed to do. */
export default function DisputeForm(props: FlowProps) {
  const { draft, next } = useFlow(contestation, props);
  // Starting from the draft brings earlier answers back when the form is opened again. The
  // positions 0, 1 and 2 must match the order in onSubmit and in the confirmation.
  const [problem, setProblem] = useState(draft.texts?.[0]);
  const [contact, setContact] = useState(draft.texts?.[1]);
  const [account, setAccount] = useState(draft.texts?.[2] ?? '');
  // Submitting does nothing until both choices are made. The account is trimmed when stored, and
  // its own validation turns down text that is only spaces.
  return (
    <StepScreen title="Conte o que deu errado" footer={<Button label="Continuar" onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={() => problem && contact && next({ texts: [problem, contact, account.trim()] })}>
        <RadioButtonGroup
          name="problem"
          label="Qual foi o problema?"
          required
          options={problems}
          selectedId={problem}
          onSelect={setProblem}
        />
        <RadioButtonGroup
          name="contact"
          label="Você falou com o vendedor?"
          required
          options={contacts}
          selectedId={contact}
          onSelect={setContact}
        />
        <TextAreaField
          name="account"
          label="O que foi combinado?"
          required
          customValidation={() => (account.trim() ? undefined : 'Conte o que foi combinado.')}
          value={account}
          onChangeText={setAccount}
        />
      </ScreenForm>
    </StepScreen>
  );
}
