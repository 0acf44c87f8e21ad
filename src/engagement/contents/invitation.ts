/*
 * Turns a chat invitation into a bottom sheet for `Stage` and sends the customer's answer back. A
 * refusal goes through the outbox and survives a lost connection, while an acceptance is sent at
 * once or given up.
 */
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { type ChatInvite, type EngagementSession, SENT, STATUS } from '../session';
import { type Content, textOf } from './content';
import { outboxOf } from './outbox';

/**
 * Without an `inviteID`, the whole invitation serves as id, so identical ones still match.
 */
export const invitationId = (invite: { inviteID?: string }) => `invitation ${invite.inviteID ?? JSON.stringify(invite)}`;

export function tellNoAttendance(session: EngagementSession) {
  if (session.isClosed) return;
  KovAlert.alert('Não foi possível iniciar a conversa. Confira sua conexão e toque em "Conversar agora" no menu.', 'ERROR');
}

export function invitationOf(session: EngagementSession, invite: ChatInvite): Content {
  // The service gets all fields of its invitation back, with `status` replaced.
  const answered = (status: string) => ({ ...invite, status: status.toUpperCase() });
  const decline = (status: string) => void outboxOf(session)(SENT.inviteStatus, answered(status));

  // If this can't be sent now, don't send it later: the chat would open in the middle of something else.
  async function accept() {
    // Set before waiting for the service, and taken back if sending fails.
    session.params.openBundleMirvo = true;
    if (await session.pullTo(SENT.inviteStatus, answered(STATUS.ACCEPTED))) return;
    session.params.openBundleMirvo = false;
    tellNoAttendance(session);
  }

  return {
    id: invitationId(invite),
    type: 'bottom-sheet',
    icon: 'ui-chat',
    title: textOf(invite.title) ?? 'Quer falar com a gente?',
    description: textOf(invite.description) ?? 'Um atendente pode ajudar você agora, pelo chat.',
    buttons: [{ label: 'Conversar agora' }],
    exibitionTime: invite.exibitionTime,
    // Pressing the button accepts, running out of time sends IGNORED and closing sends REJECTED.
    onEnd: ({ status }) => (status === 'clicked' ? accept() : decline(status === 'ignored' ? STATUS.IGNORED : STATUS.REJECTED)),
    onBlocked: () => decline(STATUS.IGNORED),
  };
}
