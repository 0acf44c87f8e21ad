import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { callInsurer } from '../central/callInsurer';
import { LinkLine } from '../kit/LinkLine';
import { loadAppointments } from './appointments';
import { BookedCalls } from './BookedCalls';
import type { Appointment } from './operations';

export default function CallScheduleListScreen({ navigation }: ScreenProps) {
  const query = useAnswer(loadAppointments);
  const phone = query.data?.descricaoTelefone?.textoItem;
  const edit = (appointment?: Appointment) => navigation.navigate('CallScheduleFormScreen', { appointment });
  return (
    <ScreenContainer
      header={<NavbarHeader title="Ligações agendadas" onClose={() => KovBundleNavigation.closeBundle()} />}
      footer={<Button label="Agendar ligação" width="auto" onPress={() => edit()} />}
    >
      <Loaded query={query} isPart>
        {({ listaDetalheAgenda: schedules = [], mensagemDescricao: help }) => (
          <>
            {help && <Note>{help}</Note>}
            {schedules.length === 0 && <Message iconName="ui-calendar" title="Nenhuma ligação agendada" />}
            {schedules.length > 0 && <BookedCalls schedules={schedules} onEdit={edit} />}
          </>
        )}
      </Loaded>
      <CardRows>
        <LinkLine icon="ui-phone" label="Ligar agora" description={phone} onPress={() => callInsurer(phone)} />
      </CardRows>
    </ScreenContainer>
  );
}
