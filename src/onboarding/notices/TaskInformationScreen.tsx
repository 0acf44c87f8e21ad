/*
 * Shows a single message of the opening and carries out what its buttons ask for. A notice
 * supplies the texts and optional hooks. When the screen opens, an effect looks for a survey,
 * offers it if there is one, and then runs the notice's opening hook. The main button runs the
 * notice's own action, or otherwise records an event and moves on to the next task.
 */
import { useEffect } from 'react';
import { KovLinking } from '@/core/files';
import { ask } from '@/journeys/asking/ask';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { alertError, run } from '@/journeys/task/run';
import { checkAndSendFireBaseEvent } from '../core/events';
import { leaveOpening } from '../core/leave';
import { OnboardingJobManager } from '../core/OnboardingJobManager';
import { type TaskProps, useTask } from '../core/useTask';
import { NOTICES, type Notice } from './notices';

async function offerSurvey(url: string) {
  const agrees = await ask({
    icon: 'ui-rating',
    title: 'Como foi fazer seu pedido?',
    text: 'Conte para a gente em uma pesquisa.',
    yes: 'Responder',
    no: 'Agora não',
  });
  // The caller doesn't wait for this function, so a link that fails to open is reported here;
  // otherwise the rejection would go unhandled.
  if (agrees) await KovLinking.openURL(url).catch(alertError);
}

/** A task that only shows a message. The message is found by the route, or passed in as `property`. */
export default function TaskInformationScreen(props: TaskProps<object, Notice>) {
  const task = useTask(props);
  const { navigation } = task;
  // A route listed in NOTICES wins even if a property was passed in as well.
  const notice = NOTICES[props.route.name ?? ''] ?? task.property;

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the screen opens
  useEffect(() => {
    // The cleanup sets this to false, so a survey answer that arrives after the screen has closed
    // neither asks a question nor runs onOpen.
    let isShown = true;
    // The message is shown even if these requests fail.
    async function open() {
      const survey = await notice.checkSurvey?.(task).catch(() => undefined);
      // Not awaited, so onOpen runs while the question is still open. A missing address, or one
      // that isn't https, asks nothing.
      if (isShown && survey?.url?.startsWith('https://')) void offerSurvey(survey.url);
      if (isShown) await notice.onOpen?.(task).catch(() => {});
    }
    void open();
    return () => {
      isShown = false;
    };
  }, []);

  function nextScreen() {
    checkAndSendFireBaseEvent(notice.buttonTitle);
    void run(() => OnboardingJobManager.navigateToNextScreen(navigation));
  }

  return (
    <ResultScreen
      kind={notice.kind}
      iconName={notice.icon}
      title={notice.title}
      text={notice.text}
      next={{ label: notice.buttonTitle, onPress: () => (notice.buttonAction ?? nextScreen)(task) }}
      other={notice.other?.(task)}
      onClose={() => leaveOpening(navigation)}
    />
  );
}
