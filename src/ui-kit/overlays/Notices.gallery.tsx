/*
 * A gallery page that opens several kinds of notices from a list of buttons. The small banner and
 * the options menu are opened by plain calls, while the dropdown banner and the loading layer are
 * mounted on the page and reached through refs.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { Sample } from '@/design-system/gallery';
import { KovButton } from '../basics/KovButton';
import { KovText } from '../basics/KovText';
import { DropdownBanner } from './DropdownBanner';
import { KovLoading } from './KovLoading';
import { KovOptionsModal } from './KovOptionsModal';
import { showSmallBanner } from './smallBanner';

export default function Notices() {
  // Both refs are still null during the first render. The samples read `current` only when
  // pressed, after the components have been mounted.
  const banner = useRef<any>(null);
  const loading = useRef<any>(null);
  // Each key is both the button's title and its React key, so it has to be unique.
  const samples: Record<string, () => void> = {
    'Banner pequeno': () =>
      showSmallBanner({
        title: 'Seu compartilhamento vence em 3 dias',
        description: 'Renove para continuar vendo as contas do Banco Aurora do Nordeste aqui.',
        primaryButton: { label: 'Renovar' },
        secondaryButton: { label: 'Agora não' },
        duration: 10000,
      }),
    'Aviso no topo': () =>
      banner.current.alertWithType('custom', '', 'Você copiou um código de barras. \nToque aqui para fazer um pagamento.'),
    Campanha: () =>
      banner.current.alertWithType(
        'custom',
        'Atualização disponível',
        'Há uma nova versão do aplicativo <b>Kov</b>. Atualize para seu conforto e segurança.',
        'ATUALIZAR',
        'NÃO, OBRIGADO',
      ),
    // These options have no `onPress`, so a tap just closes the menu: KovOptionsModal adds the
    // closing to each row.
    Opções: () =>
      new KovOptionsModal().showOptionsTitle(
        [
          { title: 'Últimos 7 dias', icon: 'calendar' },
          { title: 'Últimos 30 dias', icon: 'calendar' },
          { title: 'Escolher o período', icon: 'calendar-empty' },
        ],
        'Filtrar por',
      ),
    'Carregar esta parte': () => loading.current.show(),
  };
  // The fixed height gives the loading layer something to fill. It is positioned absolutely within
  // this view, so it covers the text there and leaves the buttons above usable.
  return (
    <Sample title="Toque para abrir">
      {Object.entries(samples).map(([title, open]) => (
        <KovButton key={title} secondary title={title} onPress={open} />
      ))}
      <View style={{ height: 200 }}>
        <DropdownBanner ref={banner} />
        <KovLoading ref={loading} />
        <KovText>Conteúdo</KovText>
      </View>
    </Sample>
  );
}
