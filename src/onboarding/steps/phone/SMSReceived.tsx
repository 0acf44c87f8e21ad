import { AnalyticsCentral } from '@/core/analytics';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { PhoneReleasedMessage } from '@/journeys/sms-code/PhoneReleasedMessage';
import { askToLeave } from '../../core/leave';
import { type TaskProps, useTask } from '../../core/useTask';

/** The previous screen has already completed the task. */
export default function SMSReceived(props: TaskProps) {
  const task = useTask(props);
  const { title, text, buttonTitle, firebaseButton } = PhoneReleasedMessage;
  function goOn() {
    AnalyticsCentral.getInstance().sendFirebaseEvent(firebaseButton);
    void task.complete(undefined, { marks: false });
  }
  return (
    <ResultScreen
      title={title}
      text={text}
      next={{ label: buttonTitle, onPress: goOn }}
      onClose={() => void askToLeave(task.navigation)}
    />
  );
}
