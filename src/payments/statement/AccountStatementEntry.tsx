/*
 * Decides which of two statement screens the customer gets and passes on whether to start with the
 * scheduled entries. It also reports the opening parameters to the assistant's event function,
 * from an effect that runs again only when they change.
 */
import { useEffect } from 'react';
import { AccessibilityUtil } from '@/core/device';
import { inPilot } from '@/core/features';
import type { ScreenProps } from '@/core/navigation';
import { KovUser } from '@/core/user';
import type { AssistantParams } from '../assistant';
import { sendGoogleAssistantActionIfNeeded } from './events';
import { NewStatement } from './newer/NewStatement';
import { PILOT_APP_CONSTANTS } from './pilots';
import { AccountStatementTabs } from './tabs/AccountStatementTabs';

interface Parameters extends AssistantParams {
  /** Start with the scheduled entries. */
  showsFuture?: boolean;
}

/**
 * All three conditions must hold: the pilot is on, no screen reader is running and the user isn't
 * a company. Otherwise the tabs are shown.
 */
const seesNewStatement = () =>
  inPilot(PILOT_APP_CONSTANTS.NEW_STATEMENT) && !AccessibilityUtil.isScreenReaderEnabled() && !KovUser.isPJ();

/** Opens the version of the statement that this customer has. */
export default function AccountStatementEntry({ navigation, route: { params } }: ScreenProps<Parameters>) {
  useEffect(() => sendGoogleAssistantActionIfNeeded(params), [params]);
  // Decided anew on each render. If the answer changed while the screen is open, React would mount
  // the other form and the state of the first would be lost.
  const Form = seesNewStatement() ? NewStatement : AccountStatementTabs;
  return <Form navigation={navigation} showsFuture={params?.showsFuture} />;
}
