/*
 * Shows the customer's night period and lets them pick another start, which is signed and sent to
 * the bank. The period is loaded first, then the possible starts, and both meet in the labels of
 * the choices. The profile decides whether an explanation comes first and the choices wait for a
 * button.
 */
import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { tell } from '@/journeys/asking/ask';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { sign } from '@/journeys/order/sign';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { pixProfile } from '../../shared/profile';
import { deviceMayChange } from '../deviceMayChange';
import { LimitsPixService } from '../operations';
import { openingText } from './texts';
import { describeWindow, useNightWindow } from './window';

/**
 * A failed run or a text without a title shows nothing, and the screen works without it.
 */
async function explain() {
  const { lead, title, description } = (await run(openingText)) ?? {};
  if (title) tell({ lead, title, text: description });
}

/** Lets the customer choose when the night limit starts. The end is fixed. */
export default function PixNightTimeChange({ navigation }: ScreenProps) {
  const { explainsNightFirst } = pixProfile();
  const night = useNightWindow();
  const [wantsChoices, setWantsChoices] = useState(!explainsNightFirst);
  // Waits for the night period, because each label contains its end. If the period stays unknown,
  // the standard end is used.
  const choices = useAnswer(LimitsPixService.searchTime, undefined, {
    enabled: wantsChoices && !night.isLoading,
  });
  // Empty until the customer chooses, so that the selection follows the loaded start.
  const [picked, setPicked] = useState<string>();
  useEffect(() => {
    if (explainsNightFirst) void explain();
  }, [explainsNightFirst]);

  // The standard period must not pass for the customer's own: if theirs is unknown, nothing is
  // preselected and every choice counts as new. With a pending change this is the pending start,
  // so choosing that one again is rejected as unchanged.
  const current = night.isKnown ? night.window.start : undefined;
  const start = picked ?? current;
  // Leaves out `former`, so a choice never carries the sentence about a pending change. "220000"
  // with the end "060000" begins "Das 22h às 6h" in the short form and "Das 22h às 06h" in the
  // long one.
  const describe = (from: string) => describeWindow({ start: from, end: night.window.end }, !explainsNightFirst);
  // A new start may not be valid yet, and then this says so.
  const currentText = describeWindow(night.window, !explainsNightFirst).replace('Das', 'das');

  async function submit() {
    // The device is checked before the password is asked for.
    if (!start || !(await deviceMayChange(navigation))) return;
    const done = await sign({
      title: 'Alterar o horário noturno',
      text: describe(start),
      send: (password) => LimitsPixService.changePixNightTime({ inicioHorarioNovo: start }, password),
      repeatable: true,
    });
    if (!done) return;
    // Replaces this screen, so going back from the result doesn't lead to the form again.
    navigation.replace('PixNightTimeSuccess', { chosen: describe(start) });
  }

  return (
    <ScreenContainer
      header="Horário noturno"
      footer={
        wantsChoices ? (
          Boolean(choices.data?.length) && <Button label="Alterar horário" onPressFormBehavior="submit" />
        ) : (
          <Button label="Escolher outro horário" onPress={() => setWantsChoices(true)} />
        )
      }
    >
      <Title size="large">Quando vale o seu limite noturno?</Title>
      {current && <Paragraph soft>{`Seu horário: ${currentText}.`}</Paragraph>}
      {wantsChoices && (
        <Loaded query={choices} what="os horários">
          {(starts) => (
            <ScreenForm onSubmit={submit}>
              <RadioButtonGroup
                name="start"
                accessibilityLabel="Horário noturno"
                options={starts.map((each) => ({ id: each, label: describe(each) }))}
                selectedId={start}
                onSelect={setPicked}
                customValidation={() => (start === current ? 'Escolha um novo horário para continuar.' : undefined)}
              />
            </ScreenForm>
          )}
        </Loaded>
      )}
    </ScreenContainer>
  );
}
