/*
 * Lists the bank's messages and opens one when pressed. Only the message's code is handed on: the
 * detail screen finds the message again through the same useNotices, so both work from the same
 * source.
 */
import type { ScreenProps } from '@/core/navigation';
import { renewAnswers } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { AbroadScreen } from '../frame/AbroadScreen';
import { formatDay } from '../frame/dates';
import { failureText } from '../frame/failures';
import { useRotulos } from '../frame/store';
import { useNotices } from './useNotices';

/** The bank's messages, newest first. */
export default function CentralNotificacoes({ navigation }: ScreenProps) {
  // An unread message has two lines below its title, the unread label and then the day. For a read
  // one the first part is false and filtered out, which leaves the day without an empty line above
  // it.
  const { centralNotificacoes, naoLida, semNotificacoes, semNotificacoesTexto } = useRotulos();
  return (
    <AbroadScreen title={centralNotificacoes} onRefresh={renewAnswers}>
      <LoadedRows
        why={failureText}
        query={useNotices()}
        empty={{ iconName: 'ui-notification', title: semNotificacoes, text: semNotificacoesTexto }}
      >
        {({ codigo, titulo, data, lida }) => (
          <NavigationLine
            key={codigo}
            label={titulo}
            description={[!lida && naoLida, formatDay(data)].filter(Boolean).join('\n')}
            prefixIconProps={{ name: lida ? 'file-check' : 'ui-notification' }}
            onPress={() => navigation.navigate('DetalheNotificacao', { codigo })}
          />
        )}
      </LoadedRows>
    </AbroadScreen>
  );
}
