/*
 * Has the bank judge a password and turns the verdict into a yes or no. A refusal opens a bottom
 * sheet with the bank's reason, and a failed request leads to the error screen; both give false.
 */
import type { Navigation } from '@/core/navigation';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { run } from '@/journeys/task/run';
import { withToken } from '../guided/access';
import { judgePassword } from './operations';

/**
 * Shared by opening and closing, so the button closes the sheet that it sits in.
 */
const SHEET = 'modal-bottom-sheet';

const openModalWarning = (title: string, paragraph: string) =>
  openBottomSheet({
    bottomSheetId: SHEET,
    title: title.toUpperCase(),
    paragraph: paragraph.toUpperCase(),
    children: <Button label="Ok" kind="critical" onPress={() => closeBottomSheet(SHEET)} />,
  });

/** Lets the bank check a new password. If it refuses, the customer is told why. */
export async function isAllowed(senha: string, navigation: Navigation): Promise<boolean> {
  const verdict = await run(
    () => judgePassword(withToken({ senha })),
    ({ message }) => navigation.navigate('AccountDataError', { message }),
  );
  if (verdict?.textoRecusa) openModalWarning('Escolha outra senha', verdict.textoRecusa);
  // No verdict means no approval, even though there is no refusal text either.
  return verdict !== undefined && !verdict.textoRecusa;
}
