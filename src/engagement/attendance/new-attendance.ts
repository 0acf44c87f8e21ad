/*
 * Starts a new conversation, in a room of the newer chat or as a debate of the older one. A given
 * room is tried first as a room key, then as a word in a subject's name. If neither applies, the
 * rooms are awaited, merged with the debate types and offered as a choice. The entry that comes
 * back decides which chat opens.
 */
import type { Navigation } from '@/core/navigation';
import { isYes } from '@/core/text';
import { matchesText } from '@/design-system/search/matchesText';
import { choose } from '@/journeys/asking/choose';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { type DebateType, installDebateFaleCom } from '../debates/operations';
import { type EngagementSession, EXTRACTOR_PARAMS } from '../session';
import type { ChatRoom } from '../session/chat-records';
import { enterRoom, waitRoomList } from '../talk/rooms';

const FALECOM_ICONS = [
  { debateId: 1, iconName: 'solid-user' },
  { debateId: 2, iconName: 'credit-card' },
  { debateId: 3, iconName: 'business-graph-line' },
];

/**
 * First the subjects that the customer has no conversation about yet, then the rooms. The default room is only offered if there
 * is nothing else.
 */
export function checkDebateAndIMList(types: DebateType[], rooms: ChatRoom[]): (DebateType | ChatRoom)[] {
  // A room without a subject counts as an empty string, so it sorts before the named ones.
  const subjectOf = ({ cellSubject }: ChatRoom) => String(cellSubject ?? '');
  // Sorted as a copy, by Portuguese rules, so that accented letters stand next to their plain
  // forms.
  const sorted = [...rooms].sort((a, b) => subjectOf(a).localeCompare(subjectOf(b), 'pt-BR'));
  const all = [...types.filter(({ indicadorProtocoloAberto }) => !isYes(indicadorProtocoloAberto)), ...sorted];
  // With one subject and the default room there are two entries, so the default room is left out.
  // If the default room is the sole entry, the length is 1 and it stays.
  return all.length > 1 ? all.filter((entry) => !('room' in entry && entry.room.defaultRoom)) : all;
}

function optionOf(value: DebateType | ChatRoom, session?: EngagementSession) {
  // The types don't exist at runtime, so the presence of the room property tells a room from a
  // debate type, here and in the functions around this one.
  if ('room' in value) {
    const label = value.cellSubject || session?.parameter(EXTRACTOR_PARAMS.DEFAULT_ROOM_NAME) || 'Atendimento';
    return { label: String(label), iconName: 'message_bubble2', value };
  }
  // For example, debateId 2 gets credit-card, while an id that isn't in the table, such as 9, gets
  // user-chat-1.
  const iconName = FALECOM_ICONS.find(({ debateId }) => debateId === value.debateId)?.iconName ?? 'user-chat-1';
  return { label: value.nome, iconName, value };
}

interface Start {
  types: DebateType[];
  /** Undefined if the customer only has debates. */
  session?: EngagementSession;
  navigation: Navigation;
  navigatePhone(): void;
  /** Begins at once in the room that the service stores under this key or, in the older chat, about the subject with this word. */
  room?: string;
}

export async function beginAttendance({ types, session, navigation, navigatePhone, room }: Start): Promise<void> {
  async function beginDebate({ debateId }: DebateType) {
    const debate = await run(() => installDebateFaleCom({ codigoTipoDebate: debateId }), { leave: navigatePhone });
    // Without a debate the customer stays on the present screen.
    if (debate) navigation.navigate('ChatFaleCom', { debate, title: debate.nome });
  }
  // A room key needs a connected session. Without one, the same text is tried as a subject below.
  if (room && session?.connected) return run(() => enterRoom(session, room));
  const subject = room && types.find(({ nome }) => matchesText(room, nome));
  if (subject) return beginDebate(subject);
  const rooms = await run(() => waitRoomList(session));
  // An empty list is truthy and passes, because the debate types may still fill the options. What
  // stops here is a missing list.
  if (!rooms) return;
  const options = checkDebateAndIMList(types, rooms).map((entry) => optionOf(entry, session));
  if (options.length === 0) {
    return KovAlert.alert('Nenhum atendimento disponível no momento. Tente novamente mais tarde.', 'WARNING', 'Ah não!');
  }
  const chosen = await choose<DebateType | ChatRoom>({ title: 'Atendimentos', closeLabel: 'Fechar Novo atendimento', options });
  if (!chosen) return;
  // The rooms and the debate types were mixed in one list, so the choice has to be told apart
  // again.
  if ('room' in chosen) return session && run(() => enterRoom(session, chosen));
  return beginDebate(chosen);
}
