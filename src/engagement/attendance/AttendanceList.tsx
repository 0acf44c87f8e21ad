import { customerText } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { retry } from '@/journeys/task/retry';
import { AttendanceRow } from './AttendanceRow';
import type { useAttendances } from './useAttendances';

interface Props {
  attendances: ReturnType<typeof useAttendances>;
  isClosed: boolean;
  navigation: Navigation;
}

const NONE_OPEN = { title: 'Nenhum atendimento em andamento', text: 'Precisa de ajuda? Comece um novo atendimento.' };
const NONE_CLOSED = { title: 'Nenhum atendimento encerrado', text: 'As conversas dos últimos seis meses ficam aqui.' };

export function AttendanceList({
  attendances: { lines, isLoading, isIncomplete, failure, reload },
  isClosed,
  navigation,
}: Props) {
  const incomplete = isIncomplete ? (
    <Message
      isPart={lines.length > 0}
      iconName="ui-warning"
      title={lines.length > 0 ? 'Pode haver mais conversas' : 'Não foi possível carregar'}
      text={isRefusedQuestion(failure) ? customerText(failure) : 'Parte do atendimento não respondeu.'}
      action={retry(failure, reload)}
    />
  ) : null;
  if (lines.length === 0) {
    return (
      <Loaded query={{ data: isLoading ? undefined : true, error: null, refetch: reload }}>
        {() => incomplete ?? <Message iconName="ui-chat" {...(isClosed ? NONE_CLOSED : NONE_OPEN)} />}
      </Loaded>
    );
  }
  return (
    <SectionCards
      sections={[{ key: 'attendances', data: lines }]}
      keyExtractor={({ id }) => id}
      renderRow={(line) => <AttendanceRow line={line} onPress={() => line.open(navigation)} />}
      onRefresh={reload}
      footer={incomplete}
    />
  );
}
