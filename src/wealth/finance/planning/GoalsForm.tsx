/*
 * Edits a list of monthly goals and shows their running total, for categories as well as
 * subcategories. What the customer types is kept in cents, apart from the `goals` passed in, and
 * laid over them whenever an amount is needed. Saving checks the total, converts back to reais and
 * hands the result to `onSave`; the caller does the storing.
 */
import { useState } from 'react';
import { type Cents, Money, writeMoney } from '@/core/text';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { CentsField } from '@/journeys/amounts/CentsField';
import { Message } from '@/journeys/pages/Message';
import { TabPage } from '@/journeys/pages/TabPage';

interface Goal {
  code: number;
  name: string;
  hint?: string;
  /**
   * Undefined means that the amount is unknown, which is not the same as a goal of zero.
   */
  reais?: number;
}

interface Props {
  title: string;
  goals: Goal[];
  button: string;
  /** The error message if all goals are zero. Without it, this is allowed. */
  missing?: string;
  onSave(goals: { code: number; reais: number }[]): void;
}

/** A field for each goal, and their total. */
export function GoalsForm({ title, goals, button, missing, onSave }: Props) {
  // Holds only the fields that were changed, by `code`, so codes must be unique within `goals`.
  const [typed, setTyped] = useState<Record<number, Cents>>({});
  const [wasPressed, setPressed] = useState(false);
  // A typed zero counts, since `??` falls back only when nothing was typed. An unknown amount is
  // displayed and summed as zero.
  const centsOf = ({ code, reais = 0 }: Goal) => typed[code] ?? Money.cents(reais);
  if (goals.length === 0) return <Message iconName="calendar-empty" title="Nenhuma categoria para planejar agora" />;
  const total = Money.sum(goals.map(centsOf));
  // Known from the start, but shown only after the button has been pressed.
  const problem = total === 0 ? missing : undefined;

  function save() {
    setPressed(true);
    if (problem) return;
    // A goal that the bank hasn't told, and that wasn't typed either, stays as it is.
    const known = goals.filter(({ code, reais }) => typed[code] !== undefined || reais !== undefined);
    // With A at 100 reais and B unknown and untouched, only A is sent. Typing 0 for B sends both.
    onSave(known.map((goal) => ({ code: goal.code, reais: Money.reais(centsOf(goal)) })));
  }

  return (
    <TabPage
      footer={
        <>
          <SimpleLine label="Total por mês" value={writeMoney(total)} errorMessage={wasPressed ? problem : undefined} />
          <Button label={button} onPress={save} />
        </>
      }
    >
      <Title size="small">{title}</Title>
      <Paragraph>As metas valem a partir deste mês.</Paragraph>
      {goals.map((goal) => (
        <CentsField
          key={goal.code}
          name={String(goal.code)}
          label={goal.name}
          hint={goal.hint}
          cents={centsOf(goal)}
          onChange={(cents) => setTyped((before) => ({ ...before, [goal.code]: cents }))}
        />
      ))}
    </TabPage>
  );
}
