/*
 * Shows the plain and the animated header with the props that change their layout. Both samples
 * share one list of buttons and one empty handler, and pass different slices of that list to show
 * when buttons stay in the bar and when they move to the menu.
 */
import { ScrollView, View } from 'react-native';
import { Sample } from '../../gallery';
import { SimpleLine } from '../line/SimpleLine';
import { NavbarHeader, NavbarHeaderAnimated } from '.';

/**
 * Passed explicitly as `onGoBack`, because without it the back button would run the app's own way
 * back and leave the gallery.
 */
const go = () => {};
const buttons = [
  { iconProps: { name: 'ui-support' }, accessibilityLabel: 'Ajuda', overflowMenuLabel: 'Ajuda', onPress: go },
  {
    iconProps: { name: 'ui-notification', badgeProps: { label: 3 } },
    accessibilityLabel: 'Avisos',
    overflowMenuLabel: 'Avisos',
    onPress: go,
  },
  {
    iconProps: { name: 'fin-customize' },
    accessibilityLabel: 'Categorias',
    overflowMenuLabel: 'Categorias dos lançamentos',
    overflowMenuChevron: true,
    onPress: go,
  },
];

/**
 * The close button takes one of three places. In "Mais do que cabe", three buttons plus close make
 * four, so one button stays, two go to the menu and the menu's button fills the last place. The
 * animated header fills its parent, so the box gives it a fixed height.
 */
export default () => (
  <>
    <Sample title="NavbarHeader">
      <NavbarHeader onGoBack={go} onClose={go} />
      <NavbarHeader title="Extrato" onGoBack={go} rightIconButtons={buttons.slice(0, 2)} />
      <NavbarHeader title="Débito automático de contas de consumo" onGoBack={go} rightIconButtons={buttons} />
      <NavbarHeader title="Faturas" onGoBack={go} rightLinkNavigationProps={{ label: 'Ajustar', onPress: go }} />
      <NavbarHeader title="Mais do que cabe" onGoBack={go} onClose={go} rightIconButtons={buttons} />
      <NavbarHeader title="Comprovante" onClose={go} showCloseButtonOnly rightIconButtons={buttons} />
    </Sample>
    <Sample title="NavbarHeaderAnimated">
      <View style={{ height: 420, borderRadius: 20, overflow: 'hidden' }}>
        <NavbarHeaderAnimated
          onGoBack={go}
          rightIconButtons={buttons[0]}
          leftIcon={{ name: 'fin-pix' }}
          contentParameters={{ title: 'Meus Pix', description: 'Tudo o que você enviou e recebeu nos últimos 30 dias' }}
        >
          <ScrollView contentContainerStyle={{ paddingHorizontal: 16 }}>
            {Array.from({ length: 16 }, (_, index) => (
              <SimpleLine key={index} label={`Lançamento ${index + 1}`} value="R$ 87,32" />
            ))}
          </ScrollView>
        </NavbarHeaderAnimated>
      </View>
    </Sample>
  </>
);
