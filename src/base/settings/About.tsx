/*
 * Renders the settings card about the app, with its version, an entry that shares an invitation
 * and one for the bundle versions.
 */
import { bundleVersionsEntry } from '@/base/developer';
import { VersionDataSource } from '@/core/bundles';
import { KovShare } from '@/core/files';
import type { Navigation } from '@/core/navigation';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { type Entry, EntryRows, useEntries } from '@/journeys/entries';
import { CardRows } from '@/journeys/pages/CardRows';
import { run } from '@/journeys/task/run';

const invitation = {
  title: 'Conheça o Kov',
  message: 'Eu uso o Kov, o aplicativo do Kovara. Procure por "Kov" na loja de aplicativos do seu celular.',
};
const indicateFriend: Entry = {
  id: 'indicate-friend',
  label: 'Indicar para um amigo',
  iconName: 'ui-share',
  // The entry doesn't wait for the result, so void drops the promise, and run is left to deal with
  // the outcome of sharing.
  target: () => void run(() => KovShare.shareUrl(invitation)),
};

export function About({ navigation }: { navigation: Navigation }) {
  // The shared entry is copied to give it another icon, because changing it directly would affect
  // every other place that uses it.
  const entries = useEntries([indicateFriend, { ...bundleVersionsEntry, iconName: 'ui-update' }]);
  return (
    <CardRows title="Sobre o aplicativo">
      <SimpleLine
        prefixIconProps={{ name: 'ui-mobile' }}
        label="Versão do aplicativo"
        value={VersionDataSource.sharedInstance.getVersion()}
      />
      <EntryRows entries={entries} navigation={navigation} />
    </CardRows>
  );
}
