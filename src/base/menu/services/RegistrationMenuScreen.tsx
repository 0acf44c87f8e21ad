/*
 * Loads the options published for registration and turns each one into an entry that asks a
 * question before it opens its destination. Loaded deals with waiting and errors; Options then
 * draws the list or, if no entry is left, a message that all is up to date.
 */
import type { ComponentProps } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { open } from '@/core/open';
import { useAnswer } from '@/core/query';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ask } from '@/journeys/asking/ask';
import { type Entry, EntryList, useEntries } from '@/journeys/entries';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { recordOf } from '../tree/recordOf';
import { findRegistrationMenu, type RegistrationOption } from './registration-menu';

/** Registration data that the bank asks the customer to check. */
export default function RegistrationMenuScreen({ navigation }: ScreenProps) {
  const menu = useAnswer(findRegistrationMenu);
  return (
    <ScreenContainer header="Atualize seu cadastro">
      <Loaded query={menu}>{(options) => <Options entries={options.map(entryOf)} navigation={navigation} />}</Loaded>
    </ScreenContainer>
  );
}

/**
 * A component of its own because useEntries is a hook, and the function inside Loaded isn't a
 * place where hooks can be called. The visible entries are counted, not the published ones, so a
 * list whose entries are all hidden also leads to the message.
 */
function Options({ entries, navigation }: ComponentProps<typeof EntryList>) {
  if (useEntries(entries).length > 0) return <EntryList entries={entries} navigation={navigation} />;
  return <Message iconName="ui-success" title="Está tudo em dia" text="Não há nada para confirmar no seu cadastro agora." />;
}

/**
 * The place makes the id unique if two options share a destination: "0 X" and "1 X".
 */
const entryOf = ({ destination, texto, tituloModal, descricaoModal }: RegistrationOption, place: number): Entry => ({
  id: `${place} ${destination}`,
  label: texto ?? tituloModal,
  leadsTo: recordOf({ acao: destination }),
  // A function hides where it leads, so leadsTo above states the same record openly. Both must be
  // built from the same destination.
  target: async (navigation) => {
    // Nothing opens unless the customer agrees.
    const goesOn = await ask({ title: tituloModal, text: descricaoModal, yes: 'CONFIRMAR', no: 'AGORA NÃO' });
    if (goesOn) await open(recordOf({ acao: destination }), navigation);
  },
});
