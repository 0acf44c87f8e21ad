/*
 * Shows the chat of one debate. The route brings either the whole debate or just its number, which
 * is then looked up in the bank's list. Both ways end in the same chat, whose conversation lives
 * outside the screen, so leaving and returning keeps its messages.
 */
import { useEffect } from 'react';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { LoadingScreen } from '@/journeys/pages/LoadingScreen';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { ConversationScreen } from '../conversation/ConversationScreen';
import { conversationOf } from './debate';
import { type Debate, requestListDebates } from './operations';

/** When a message or a link opens the screen, only the number is known. */
type Props = ScreenProps<{ debate?: Debate; title?: string; numeroSequencial?: number | string }>;

const GONE = 'Atendimento não está mais disponível. Por gentileza entre em contato com a sua agência';

export default function DebateChatScreen({ navigation, route: { params } }: Props) {
  // A missing number becomes NaN, which equals no debate's number, so the lookup ends in the
  // alert.
  return params.debate ? (
    <DebateChat debate={params.debate} title={params.title} navigation={navigation} />
  ) : (
    <ByNumber numeroSequencial={Number(params.numeroSequencial)} navigation={navigation} />
  );
}

function DebateChat({ debate, title, navigation }: { debate: Debate; title?: string; navigation: Navigation }) {
  const conversation = conversationOf(debate);
  // A kept conversation may still hold an older state of the debate, so it's told the protocol
  // number and opening state again.
  useEffect(() => conversation.tell(debate), [conversation, debate]);
  return <ConversationScreen title={debate.nome ?? title} conversation={conversation} navigation={navigation} />;
}

function ByNumber({ numeroSequencial, navigation }: { numeroSequencial: number; navigation: Navigation }) {
  // Asked once, because every message that is sent would otherwise reload the list below the open chat.
  const find = async () => (await requestListDebates()).find((debate) => debate.numeroSequencial === numeroSequencial) ?? null;
  const query = useAskedOnce(find, { of: numeroSequencial });
  // `find` turns a missing debate into null, because undefined also means that there's no answer
  // yet.
  const isGone = query.data === null;
  useEffect(() => void (isGone && KovAlert.alert(GONE, 'ERROR', 'Ops...', () => navigation.goBack())), [isGone, navigation]);
  if (query.data) return <DebateChat debate={query.data} navigation={navigation} />;
  return <LoadingScreen query={query} title="Atendimento" />;
}
