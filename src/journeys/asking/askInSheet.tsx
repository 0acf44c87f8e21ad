import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { withoutLoader } from '../task/run';

interface Question {
  id: string;
  icon?: string;
  /** A word above the title that names the subject. */
  lead?: string;
  title: string;
  text: string;
  yes: string;
  no: string;
  /** Of the two buttons. */
  ids?: { yes: string; no: string };
  /** What is done then can't be undone. */
  critical?: boolean;
  /** The sheet brings news, and `yes` only takes note of it: so does closing. */
  closingAgrees?: boolean;
}

/** Asks what the customer has just begun on the screen. Closing the sheet counts as no. */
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
}: Question): Promise<boolean> =>
  withoutLoader(
    () =>
      new Promise((resolve) => {
        let agreed = closingAgrees;
        const answer = (given: boolean) => () => {
          agreed = given;
          closeBottomSheet(id);
        };
        openBottomSheet({
          bottomSheetId: id,
          icon,
          lead,
          title,
          paragraph: text,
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
