import type { ReactNode } from 'react';
import { View } from 'react-native';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { createStyles, useStyles } from '@/design-system/theme';
import { TASK_STATE } from './codes';
import { Heading } from './Heading';
import { helpButton } from './helpButton';
import { askToLeave, leaveOpening } from './leave';
import type { TaskEntry } from './operations';
import type { OpeningTask } from './useTask';

interface Props {
  task: Pick<OpeningTask, 'navigation' | 'client'> & { params: { jobList?: TaskEntry[] } };
  title?: ReactNode;
  text?: string;
  footer?: ReactNode;
  /** False when the content is a list or scrolls by itself. */
  scrollable?: boolean;
  /** False where leaving loses nothing. */
  asksToLeave?: boolean;
  /** False takes the header's arrow away. */
  goesBack?: boolean;
  children?: ReactNode;
}

function shareDone(jobList: TaskEntry[]) {
  const counted = jobList.filter((job) => job.codigoEstadoTarefa !== TASK_STATE.CANCELLED);
  const done = counted.filter((job) => job.codigoEstadoTarefa === TASK_STATE.DONE);
  return Math.round((100 * (done.length + 1)) / (counted.length + 1));
}

/** The frame of every task: the product and the way out, how far the request has come, and what is asked now. */
export function TaskScreen({ task, title, text, footer, scrollable, asksToLeave = true, goesBack = true, children }: Props) {
  const styles = useStyles(TaskScreenStyles);
  const { navigation, client, params } = task;
  const leave = () => (asksToLeave ? void askToLeave(navigation) : leaveOpening(navigation));
  return (
    <ScreenContainer
      scrollable={scrollable}
      footer={footer && <View style={styles.buttons}>{footer}</View>}
      header={
        <>
          <NavbarHeader
            title={client.productTitle}
            rightIconButtons={helpButton(navigation)}
            onClose={leave}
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
  buttons: { gap: tokens.SizeSpaceSmall },
  progress: { marginHorizontal: tokens.SizeSpaceRegular },
}));
