import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { withoutLoader } from '../task/run';

interface Question {
  id?: string;
  icon?: string;
  /** The topic, in a word or two above the title. */
  lead?: string;
  title: string;
  text: string;
  yes: string;
  no: string;
  /** Test ids of the two buttons. */
  ids?: { yes: string; no: string };
  /** For actions that can't be undone. */
  critical?: boolean;
  /** For news that the customer only has to acknowledge: closing the sheet then counts as yes. */
  closingAgrees?: boolean;
  /** The customer has to press one of the two buttons. */
  isNotDismissable?: boolean;
}

/** Asks a question in a sheet. Closing it counts as no. */
export const askInSheet = ({
  id,
  icon,
  lead,
  title,
  text,
  yes,
  no,
  ids,
  critical,
  closingAgrees = false,
  isNotDismissable,
}: Question): Promise<boolean> =>
  withoutLoader(
    () =>
      new Promise((resolve) => {
        let agreed = closingAgrees;
        const answer = (given: boolean) => () => {
          agreed = given;
          close();
        };
        const close = openBottomSheet({
          bottomSheetId: id,
          icon,
          lead,
          title,
          paragraph: text,
          isNotDismissable,
          onDismiss: () => resolve(agreed),
          buttonGroupProps: {
            children: [
              <Button key="yes" testID={ids?.yes} label={yes} kind={critical ? 'critical' : 'primary'} onPress={answer(true)} />,
              <Button key="no" testID={ids?.no} label={no} kind="secondary" onPress={answer(false)} />,
            ],
          },
        });
      }),
  );
