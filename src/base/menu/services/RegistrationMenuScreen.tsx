import type { ScreenProps } from '@/core/navigation';
import { open } from '@/core/open';
import { useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ask } from '@/journeys/asking/ask';
import { type Entry, EntryList } from '@/journeys/entries';
import { Loaded } from '@/journeys/pages/Loaded';
import { recordOf } from '../tree/recordOf';
import { findRegistrationMenu, type RegistrationOption } from './registration-menu';

/** Registration data that the bank asks the customer to check. */
export default function RegistrationMenuScreen({ navigation }: ScreenProps) {
  const menu = useAnswer(findRegistrationMenu);
  return (
    <ScreenContainer header={<NavbarHeader title="Atualize seu cadastro" />}>
      <Loaded query={menu}>{(options) => <EntryList entries={options.map(entryOf)} navigation={navigation} />}</Loaded>
    </ScreenContainer>
  );
}

const entryOf = ({ destination, texto, tituloModal, descricaoModal }: RegistrationOption): Entry => ({
  id: destination,
  label: texto ?? tituloModal,
  target: async (navigation) => {
    const goesOn = await ask({ title: tituloModal, text: descricaoModal, yes: 'CONFIRMAR', no: 'AGORA NÃO' });
    if (goesOn) await open(recordOf({ acao: destination }), navigation);
  },
});
