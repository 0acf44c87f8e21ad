/*
 * Receives contents and invitations from the session, drops repeats and checks them against
 * blocked screens. Pushes, toasts and invitations then go to the stage, while a card is kept here
 * and published for the home to draw. The activity passed to notice updates the pending operations
 * and can withdraw what is already on the stage. What happens to a content comes back through
 * callbacks or the event bus and is reported through the outbox under its content id.
 */
import { EventBus } from '@/core/events';
import { open } from '@/core/open';
import type { Activity } from '@/core/ports';
import { chatRoomOf, getActionObject } from '../actions';
import {
  type EngagementSession,
  HANDLED,
  type Interaction,
  MIRVO_OPERATIONS,
  perSession,
  SENT,
  STATUS,
  startNewProtocol,
} from '../session';
import { firstSight } from '../session/wire';
import { type Content, textOf } from './content';
import { INFO_CARD_STATUS, type InfoCardRecord, type InfoCardStatus, SHOW_INFO_CARD } from './info-card';
import { invitationId, invitationOf, tellNoAttendance } from './invitation';
import { outboxOf } from './outbox';
import { PendingOperations } from './PendingOperations';
import { Stage } from './Stage';

const HOME = 'HomeTabContainer';

/** Decides whether and when to show what the service sends, and reports every step to the service. */
class Interactions {
  private readonly stage: Stage;
  private readonly pending: PendingOperations;
  /** After a reconnection the service may send the same content again. */
  private readonly isNew = firstSight();
  /** The home only has room for one card. */
  private card?: { record: InfoCardRecord; action: unknown; isDisplayed?: boolean };

  /**
   * The handlers are attached during construction, so a second instance for the same session would
   * handle and report the same content again.
   */
  constructor(private readonly session: EngagementSession) {
    this.stage = new Stage(session);
    this.pending = new PendingOperations(session);
    session.on(HANDLED.interaction, (interaction) => this.shouldShowInteraction(interaction));
    session.on(HANDLED.chatInvite, (invite) => {
      // Comes before the blocked check, so a repeated invitation is neither staged nor answered a
      // second time.
      if (!this.isNew(invitationId(invite))) return;
      const invitation = invitationOf(session, invite);
      if (this.pending.screensBlocked().length > 0) invitation.onBlocked([]);
      else this.stage.add(invitation);
    });
    session.on(HANDLED.chatInviteCancel, (invite) => this.stage.withdraw(({ id }) => id === invitationId(invite)));
    // The event bus is shared with the rest of the app, so the subscription is handed to the
    // session to end when it closes.
    session.onClose(EventBus.subscribe(INFO_CARD_STATUS, this, (told) => this.cardChanged(told)));
  }

  /**
   * An operation or a screen change can alter what is blocked, so both lead to the check at the
   * end. Other kinds of activity return early.
   */
  notice({ kind, name, screen }: Activity): void {
    if (kind === 'operation') this.pending.receive(screen, name);
    else if (kind !== 'screen') return;
    else if (name === HOME) {
      // Cleared before the check below, which then works with what is left after the return to the
      // home.
      this.pending.clear();
      this.offerCard();
    }
    // Everything withdrawn from the stage is told which screens were in the way, so that a content
    // can report itself as blocked.
    const screens = this.pending.screensBlocked();
    if (screens.length > 0) for (const content of this.stage.withdraw(() => true)) content.onBlocked(screens);
  }

  private shouldShowInteraction(interaction: Interaction) {
    const { interactionType: type, contentChannel, contentStatusID: id } = interaction;
    // Content 7 is remembered as content 7. Without an id the whole interaction serves as the key,
    // so that two different ones aren't taken for the same.
    if (!this.isNew(`content ${id ?? JSON.stringify(interaction)}`)) return;
    const { appChannel } = this.session.params;
    // The order decides the report: blocked wins over a wrong channel, and received is sent after
    // both checks have passed.
    const screens = this.pending.screensBlocked();
    if (screens.length > 0) return this.report(STATUS.BLOCKED, id, screens);
    // The channels are compared if both are known. If either is missing, the content is accepted.
    if (appChannel && contentChannel && appChannel !== contentChannel) return this.report(STATUS.REFUSED, id);
    this.report(STATUS.RECEIVED, id);
    if (type === MIRVO_OPERATIONS.PUSH || type === MIRVO_OPERATIONS.TOAST) this.receiveInteractions(interaction, type);
    else this.receiveInfoCard(interaction);
  }

  private receiveInteractions({ contentStatusID: id, exibitionTime, action, payload }: Interaction, type: Content['type']) {
    const [title, description] = [textOf(payload?.title), textOf(payload?.description)];
    // A content without any words has nothing to show. By now it has been reported as received, so
    // the refusal follows as a second status.
    if (!title && !description) return this.report(STATUS.REFUSED, id);
    this.stage.add({
      id: `content ${id}`,
      type,
      title,
      description,
      icon: textOf(payload.icon),
      action,
      buttons: [payload.buttonA, payload.buttonB].flatMap((button) => (button?.visible && textOf(button.label) ? [button] : [])),
      exibitionTime,
      onDisplayed: () => this.report(STATUS.DISPLAYED, id),
      onBlocked: (screens) => this.report(STATUS.BLOCKED, id, screens),
      // The ending is reported first, whatever the action leads to. A chat action is tried next,
      // and a screen is opened if the action names no chat room.
      onEnd: (ending) => {
        this.report(ending.status, id);
        if (ending.status !== 'clicked' || this.startChat(ending.action)) return;
        const target = getActionObject(ending.action);
        if (target) void open(target);
      },
    });
  }

  private receiveInfoCard({ payload, contentStatusID }: Interaction) {
    // A card without its button is dropped here, and a card that is already waiting stays in
    // place.
    if (!payload?.buttonA) return;
    const { label, action } = payload.buttonA;
    const record = {
      buttonLabelYes: textOf(label),
      action: getActionObject(action),
      title: textOf(payload.title),
      content: textOf(payload.description),
      icon: textOf(payload.icon),
      mirvoID: payload.contentStatusID ?? contentStatusID,
    };
    // The previous card is closed under its own id before it is overwritten, as its id would be
    // lost afterwards.
    if (this.card) this.report(STATUS.CLOSED, this.card.record.mirvoID);
    this.card = { record, action };
    this.offerCard();
  }

  /** Called whenever the home appears, until it has shown the card. */
  private offerCard() {
    if (this.card && !this.card.isDisplayed) EventBus.publish(SHOW_INFO_CARD, this.card.record);
  }

  private cardChanged({ mirvoID, status }: InfoCardStatus) {
    const { card } = this;
    // A late event about a card that has since been replaced has another id and must not touch the
    // present one.
    if (!card || card.record.mirvoID !== mirvoID) return;
    // A displayed card is kept, because its action is needed when it's pressed later. Any other
    // status frees the place. The action below is read from the local copy, since the field may be
    // undefined by then.
    this.card = status === STATUS.DISPLAYED ? { ...card, isDisplayed: true } : undefined;
    this.report(status, mirvoID);
    if (status === STATUS.CLICKED) this.startChat(card.action);
  }

  /** Returns false if the action isn't about a chat. */
  private startChat(action: unknown): boolean {
    const room = chatRoomOf(action);
    // Not awaited: true means that the action names a room, and not that a conversation has begun.
    // If the request gives a falsy answer, the customer is told later.
    if (room) void startNewProtocol(this.session, room).then((asked) => asked || tellNoAttendance(this.session));
    return Boolean(room);
  }

  private report(status: string, contentStatusID?: string | number, screensBlocked?: string[]) {
    // Without an id the service couldn't match the status to a content, so nothing is sent.
    if (!contentStatusID) return;
    void outboxOf(this.session)(SENT.contentStatus, { payload: { contentStatusID, status, screensBlocked } });
  }
}

export const interactionsOf = perSession((session) => new Interactions(session));
