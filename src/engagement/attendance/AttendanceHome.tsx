import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { matchesText } from '@/design-system/search/matchesText';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { TabRow } from '@/ui-kit/basics/TabRow';
import { AttendanceList } from './AttendanceList';
import { beginAttendance } from './new-attendance';
import { useAttendances } from './useAttendances';
import { useEngine } from './useEngine';

export type HomeProps = ScreenProps<{
  hidePhoneOption?: boolean;
  /** Begins a conversation in this room at once, or returns to the open one that has this word in its title. */
  room?: string;
  // Part of the agreed parameters. They change nothing here.
  currentClient?: unknown;
  currentClientAccount?: unknown;
}>;

interface Props extends HomeProps {
  navigatePhone(): void;
}

const TABS = ['EM ANDAMENTO', 'ENCERRADO'];

/**
 * The list of the customer's conversations with the bank, where new ones are started. Without a session of the engagement service
 * it only shows debates, the older chat.
 */
export function AttendanceHome({ navigation, route, navigatePhone }: Props) {
  const session = useEngine();
  const [index, setIndex] = useState(0);
  const attendances = useAttendances(session, index === 1);
  const { data: types, error } = attendances.types;
  useErrorAlert(error, { leave: navigation.goBack });

  const reload = useEffectEvent(() => void attendances.reload());
  useEffect(() => navigation.addListener('focus', () => reload()), [navigation]);

  const begin = (room?: string) => types && beginAttendance({ types, session, navigation, navigatePhone, room });
  const wanted = useRef(route.params?.room);
  const isLoaded = types !== undefined && !attendances.isLoading;
  const beginWanted = useEffectEvent(() => {
    const room = wanted.current;
    wanted.current = undefined;
    const begun = room && attendances.lines.find(({ title }) => matchesText(room, title));
    if (begun) begun.open(navigation);
    else if (room) void begin(room);
  });
  useEffect(() => {
    if (isLoaded) beginWanted();
  }, [isLoaded]);

  const phones = { iconProps: { name: 'rel-call-center' }, accessibilityLabel: 'Telefones', onPress: navigatePhone };
  return (
    <ListScreen
      header={<NavbarHeader title="Atendimento" rightIconButtons={[!route.params?.hidePhoneOption && phones]} />}
      footer={types && <Button label="NOVO ATENDIMENTO" onPress={() => begin()} />}
    >
      <View style={fill}>
        <TabRow
          chosen={index}
          tabs={TABS.map((label, place) => ({ label, accessibilityLabel: `${label} - ABA`, onPress: () => setIndex(place) }))}
        />
        {!error && <AttendanceList attendances={attendances} isClosed={index === 1} navigation={navigation} />}
      </View>
    </ListScreen>
  );
}

const fill = { flex: 1 };
