/*
 * Draws the conversations that `useAttendances` has gathered, or says why there are none. A
 * failure arrives as `isIncomplete` together with `failure`, and its message takes the whole page
 * or only the footer, depending on whether any line is there. Pressing a row calls the line's own
 * `open`, so the list needn't know which kind of chat it belongs to.
 */
import { Text, View } from 'react-native';
import { customerText } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { countOf } from '@/core/text';
import { Badge } from '@/design-system/components/icon/Badge';
import { ContainerLineStyles } from '@/design-system/components/line/ContainerLine';
import { LineStyles } from '@/design-system/components/line/line-styles';
import { PressArea } from '@/design-system/press/PressArea';
import { useStyles } from '@/design-system/theme';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { retry } from '@/journeys/task/retry';
import { formatTimestamp } from '../conversation/days';
import type { AttendanceLine } from './lines';
import type { useAttendances } from './useAttendances';

function AttendanceRow({ line, onPress }: { line: AttendanceLine; onPress(): void }) {
  const { title, text, time, unread, protocol } = line;
  const { inside, semiRegular } = useStyles(ContainerLineStyles);
  const { label, detail } = useStyles(LineStyles);
  // The comparisons with 0 yield false instead of the number. React Native refuses a bare 0 or an
  // empty string outside a `Text`, hence also the `null` when there is no protocol.
  return (
    <PressArea debounceTime={500} onPress={onPress} style={[inside, semiRegular, column]}>
      <View style={row}>
        <Text style={[label, fill]}>{title}</Text>
        {time > 0 && <Text style={detail}>{formatTimestamp(time)}</Text>}
      </View>
      <View style={row}>
        <Text numberOfLines={1} style={[detail, fill]}>
          {text}
        </Text>
        {unread > 0 && <Badge label={unread} accessibilityRole="image" accessibilityLabel={countOf(unread, 'não lida')} />}
      </View>
      {protocol ? <Text style={detail}>Protocolo: {protocol}</Text> : null}
    </PressArea>
  );
}

/**
 * Comes last in the style list, so it wins over the direction and basis of the shared line styles.
 */
const column = { flexBasis: 'auto', flexDirection: 'column', gap: 2 } as const;
const row = { flexDirection: 'row', alignItems: 'center', gap: 8 } as const;
const fill = { flex: 1 };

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
  // Built before the check for an empty list, because both results below use it. Only a refusal
  // shows its own text; other failures get the general sentence.
  const incomplete = isIncomplete ? (
    <Message
      isPart={lines.length > 0}
      iconName="ui-warning"
      title={lines.length > 0 ? 'Pode haver mais conversas' : 'Não foi possível carregar'}
      text={isRefusedQuestion(failure) ? customerText(failure) : 'Parte do atendimento não respondeu.'}
      action={retry(failure, reload)}
    />
  ) : null;
  // `true` merely tells `Loaded` that the loading has ended. `error` stays null because
  // `incomplete` reports failures, and it goes before the empty text: a failed request mustn't
  // look like "no conversations".
  if (lines.length === 0) {
    return (
      <Loaded query={{ data: isLoading ? undefined : true, error: null, refetch: reload }}>
        {() => incomplete ?? <Message iconName="ui-chat" {...(isClosed ? NONE_CLOSED : NONE_OPEN)} />}
      </Loaded>
    );
  }
  // From the first line on, `isLoading` is no longer read, so conversations that have arrived are
  // visible while others may still be loading.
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
