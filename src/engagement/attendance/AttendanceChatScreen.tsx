/*
 * Shows one conversation, found by its protocol in the session from `useEngine`. `String` makes 12
 * and '12' ask `talkOf` for the same one. Without a session or a protocol, a message leads to the
 * list instead.
 */
import type { ScreenProps } from '@/core/navigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Message } from '@/journeys/pages/Message';
import { ConversationScreen } from '../conversation/ConversationScreen';
import type { Id } from '../session/chat-records';
import { talkOf } from '../talk/talk';
import { useEngine } from './useEngine';

export default function AttendanceChatScreen({ navigation, route }: ScreenProps<{ protocol?: Id; title?: string }>) {
  const session = useEngine();
  const { protocol, title = 'Atendimento' } = route.params;
  if (session && protocol) {
    const conversation = talkOf(session, String(protocol));
    // The key mounts the screen anew for another protocol, so no component state passes between
    // conversations.
    return <ConversationScreen key={protocol} title={title} conversation={conversation} navigation={navigation} />;
  }
  const action = { label: 'Ver atendimentos', onPress: () => navigation.navigate('ChatMirvoFaleCom') };
  return (
    <ScreenContainer header={title}>
      <Message iconName="ui-chat" title="Esta conversa não está disponível" action={action} />
    </ScreenContainer>
  );
}
