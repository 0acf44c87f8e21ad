/*
 * Asks the bank repeatedly for the result of the analysis while a loader is shown, then leads the
 * applicant to the matching place. A final status ends the journey, and an unfinished analysis or
 * a failed request leads to its own page. The number of attempts and the time between them can be
 * set remotely.
 */
import { useEffect } from 'react';
import { BUNDLES, KovBundleNavigation } from '@/core/bundles';
import { FeatureFlag } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { poll } from '@/journeys/order/poll';
import { withToken } from '../../guided/access';
import { LoaderPage } from '../../guided/LoaderPage';
import { FEATURES, JourneyStatus } from '../journey/constants';
import { JourneyNavigator } from '../journey/JourneyNavigator';
import { journeyInfo } from '../journey/journeyInfo';
import { findJourneyStatus } from '../journey/operations';
import type { StepProps } from '../journey/StepPage';
import { useJourney } from '../journey/state';

/**
 * A missing setting, text that isn't a number, and 0 all fall back to the usual value.
 */
const setting = (name: string, usual: number) => Number(FeatureFlag.getFeatureValue(name)) || usual;

/** Nobody waits for more than a minute between two questions, so larger numbers are milliseconds. */
const inMilliseconds = (time: number) => (time > 60 ? time : 1000 * time);

/**
 * Approval opens the password page of the account bundle, and refusal shows the error page.
 */
function follow(status: string | undefined, navigation: Navigation) {
  if (status === JourneyStatus.TOMBAMENTO_MCI) {
    useJourney.setState({ isHandedOver: true });
    KovBundleNavigation.closeBundle(() => KovBundleNavigation.openBundle(BUNDLES.CONTA_PF, 'PasswordInfo'));
  } else if (status === JourneyStatus.OXU_RECUSA || status === JourneyStatus.ANALISE_2_RECUSA) {
    JourneyNavigator.jumpToRoute('eperError', navigation);
  } else return JourneyNavigator.jumpToRoute('eperMoreTime', navigation);
  // Reached only after approval or refusal. The branch for more time returns earlier, so the saved
  // journey is kept for a later visit.
  void journeyInfo.remove();
}

/** Waits a short time for the bank's analysis. If it takes longer, applicants get the result by SMS or WhatsApp. */
export default function Processing({ navigation }: StepProps) {
  useEffect(() => {
    // Once the page is left, the next answer ends the polling, and neither an answer nor an error
    // navigates any more.
    let isShown = true;
    // The usual interval of 2 counts as seconds and becomes 2000, while a setting of 500 is
    // already in milliseconds.
    const patience = {
      count: setting(FEATURES.EKOV_PROCESSING_MAX_ATTEMPTS, 5),
      interval: inMilliseconds(setting(FEATURES.EKOV_PROCESSING_TIME_BETWEEN_ATTEMPTS, 2)),
    };
    const body = withToken();
    poll(
      () => findJourneyStatus(body),
      (answer) => !isShown || Object.values(JourneyStatus).includes(answer.status ?? ''),
      patience,
    ).then(
      (answer) => isShown && follow(answer.status, navigation),
      () => isShown && JourneyNavigator.jumpToRoute('eperStillWorking', navigation),
    );
    return () => {
      isShown = false;
    };
  }, [navigation]);
  return <LoaderPage />;
}
