import type { ReactNode } from 'react';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { KovUser } from '@/core/user';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { createStyles, useStyles } from '@/design-system/theme';
import { inSentenceCase } from '@/design-system/writing/sentenceCase';
import { chatTarget } from '@/engagement/chatTarget';
import { TASK_STATE } from './codes';
import { Heading } from './Heading';
import { askToLeave, leaveOpening } from './leave';
import type { TaskEntry } from './operations';
import type { OpeningTask } from './useTask';

/** The help button in a task's header. The chat needs a login, so other applicants see the bank's phone numbers. */
const helpButton = (navigation: Navigation) =>
  KovUser.isUserLoggedIn()
    ? { iconProps: { name: 'ui-chat' }, accessibilityLabel: 'Chat', onPress: () => void open(chatTarget(), navigation) }
    : { iconProps: { name: 'rel-call-center' }, accessibilityLabel: 'Ajuda', onPress: () => navigation.navigate('Phones') };

interface Props {
  task: Pick<OpeningTask, 'navigation' | 'client'> & { params: { jobList?: TaskEntry[] } };
  title?: ReactNode;
  text?: string;
  footer?: ReactNode;
  /** Set this to false if the content is a list or scrolls itself. */
  scrollable?: boolean;
  /** Set this to false if nothing gets lost when the customer leaves. */
  asksToLeave?: boolean;
  /** Set this to false to hide the back arrow. */
  goesBack?: boolean;
  children?: ReactNode;
}

function shareDone(jobList: TaskEntry[]) {
  const counted = jobList.filter((job) => job.codigoEstadoTarefa !== TASK_STATE.CANCELLED);
  const done = counted.filter((job) => job.codigoEstadoTarefa === TASK_STATE.DONE);
  return Math.round((100 * (done.length + 1)) / (counted.length + 1));
}

/** Layout of all tasks: the product, a way to leave, the progress and the current question. */
export function TaskScreen({ task, title, text, footer, scrollable, asksToLeave = true, goesBack = true, children }: Props) {
  const styles = useStyles(TaskScreenStyles);
  const { navigation, client, params } = task;
  const leave = () => (asksToLeave ? void askToLeave(navigation) : leaveOpening(navigation));
  return (
    <ScreenContainer
      scrollable={scrollable}
      footer={footer}
      header={
        <>
          <NavbarHeader
            title={inSentenceCase(client.productTitle)}
            rightIconButtons={helpButton(navigation)}
            onClose={leave}
            closeLabel="Sair"
            showCloseButtonOnly={!goesBack}
          />
          {params.jobList && (
            <ProgressBar half still value={shareDone(params.jobList)} accessibilityLabel="Seu pedido" style={styles.progress} />
          )}
        </>
      }
    >
      <Heading title={title} text={text} />
      {children}
    </ScreenContainer>
  );
}

const TaskScreenStyles = createStyles((tokens) => ({
  progress: { marginHorizontal: tokens.SizeSpaceRegular },
}));
