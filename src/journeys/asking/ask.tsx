import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { withoutLoader } from '../task/run';

export interface News {
  icon?: string;
  /** The topic, in a word or two above the title. */
  lead?: string;
  title?: string;
  text?: string;
  /** The main button's label. It should say what happens. By default, "Entendi". */
  yes?: string;
}

export interface YesNoQuestion extends News {
  /** The second button's label. */
  no?: string;
  /** For what can't be undone. */
  critical?: boolean;
  /** Only the buttons close the sheet. */
  isNotDismissable?: boolean;
  /** For `closeBottomSheet`, if the question can settle itself. */
  bottomSheetId?: string;
}

type Answer = boolean | undefined;

/** Asks the customer a question. Resolves to undefined if they close it without an answer. */
export const ask = (question: YesNoQuestion): Promise<Answer> =>
  withoutLoader(() => new Promise((resolve) => openSheet(question, resolve)));

/** Tells the customer something. If anything happens afterwards, use `ask`, which also works with one button. */
export const tell = (news: News): void => openSheet(news);

function openSheet({ text, yes, no, critical, ...sheet }: YesNoQuestion, onEnd?: (answer: Answer) => void) {
  let answer: Answer;
  const kind = critical ? 'critical' : yes ? 'primary' : 'informative';
  const close = openBottomSheet({
    ...sheet,
    paragraph: text,
    onDismiss: () => onEnd?.(answer),
    buttonGroupProps: {
      children: [
        <Button key="yes" label={yes ?? 'ENTENDI'} kind={kind} onPress={press(true)} />,
        no && <Button key="no" label={no} kind="secondary" onPress={press(false)} />,
      ],
    },
  });
  function press(given: boolean) {
    return () => {
      answer = given;
      close();
    };
  }
}
