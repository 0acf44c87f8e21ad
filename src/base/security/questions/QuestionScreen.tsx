import { type ReactNode, useState } from 'react';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { TextAreaField } from '@/design-system/components/field/TextAreaField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';

export interface Choice<Option> {
  label: string;
  description?: string;
  /** Maximum length of an additional text. Without it there is no text field. */
  textLength?: number;
  textLabel?: string;
  option: Option;
}

interface Props<Option> {
  title: string;
  text?: string;
  choices: Choice<Option>[];
  nextLabel?: string;
  /** Called with the selected option, if there is one, and the typed text. */
  onNext(option: Option | undefined, typed: string): void;
  children?: ReactNode;
}

/** A question with its options. `useQuestionnaire` decides what comes next. */
export function QuestionScreen<Option>({ title, text, choices, nextLabel = 'Próximo', onNext, children }: Props<Option>) {
  const [picked, pick] = useState<string>();
  const [typed, setTyped] = useState('');
  // By its text, because the choices may be loaded again in another order.
  const chosen = choices.find(({ label }) => label === picked);
  const options = choices.map(({ label, description }) => ({ id: label, label, description }));

  function choose(next: string) {
    pick(next);
    setTyped('');
  }

  return (
    <ScreenContainer
      header={<NavbarHeader />}
      footer={<Button label={nextLabel} debounceTime={500} onPress={() => onNext(chosen?.option, typed.trim())} />}
    >
      <Title size="large">{title}</Title>
      {text && <Paragraph>{text}</Paragraph>}
      {children}
      <RadioButtonGroup accessibilityLabel={title} options={options} selectedId={picked} onSelect={choose} />
      {chosen?.textLength !== undefined && (
        <TextAreaField
          key={picked}
          label={chosen.textLabel ?? 'Sua resposta'}
          value={typed}
          maxLength={chosen.textLength}
          onChangeText={setTyped}
        />
      )}
    </ScreenContainer>
  );
}
