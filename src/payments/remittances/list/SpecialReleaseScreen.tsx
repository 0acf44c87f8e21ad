/*
 * Decides whether the customer gets to the batches. The qualification is asked first, then the
 * tutorial may come in between, and only when both are settled does BatchesToRelease mount and
 * start its own query. A company that doesn't qualify sees a message with a way to get in touch.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useScreenAhead } from '@/journeys/flow/useScreenAhead';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { defineMark } from '@/journeys/task/mark';
import { isQualified, NOT_QUALIFIED } from '../record/queries';
import { useTutorialFirst } from '../tutorial/useTutorialFirst';
import { BatchesToRelease } from './BatchesToRelease';

const tutorial = defineMark('remittances', 'tutorial', 'seen');

/** The company's payment batches. Only for companies that may release them. */
export default function SpecialReleaseScreen({ navigation }: ScreenProps) {
  const qualified = useAnswer(isQualified);
  useScreenAhead('RemittanceTutorial');
  // No screen is named until the company is known to qualify, so the others aren't sent to the
  // tutorial. The hook has to stay above the early return.
  const isClear = useTutorialFirst(tutorial, navigation, qualified.data ? 'RemittanceTutorial' : undefined);

  const header = <NavbarHeader title="Liberar remessa" />;
  if (qualified.data && isClear) return <BatchesToRelease navigation={navigation} header={header} />;
  // Also covers a qualified company whose tutorial isn't settled yet: the content is then null and
  // only the header shows.
  return (
    <ScreenContainer header={header}>
      <Loaded query={qualified}>
        {(mayRelease) => (mayRelease ? null : <Message iconName="ui-lock" title={NOT_QUALIFIED} action={talkToUs} />)}
      </Loaded>
    </ScreenContainer>
  );
}
