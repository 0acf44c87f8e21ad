import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { Icon } from '@/design-system/components/icon/Icon';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';
import { KovColors } from '@/ui-kit/theme/KovColors';
import { startAnew } from '../shared/queries';
import { tutorialMark } from './mark';

const TUTORIAL_DATA = [
  { illustration: 'tutorial-01', text: 'Os boletos emitidos para a sua empresa chegam aqui sozinhos' },
  { illustration: 'tutorial-02', text: 'Veja o que vence nos próximos dias e o que já venceu' },
  { illustration: 'tutorial-03', text: 'Reconheça os boletos que são seus e recuse os outros' },
  { illustration: 'tutorial-04', text: 'Marque vários e pague todos com uma só senha' },
  { illustration: 'tutorial-05', text: 'Agende sempre os boletos de quem você paga todo mês' },
  { illustration: 'tutorial-06', text: 'Busque por situação, documento ou valor' },
  { text: 'Tudo pronto para começar' },
];

export default function DdaTutorial({ navigation }: { navigation: Navigation }) {
  async function closeTutorial() {
    await tutorialMark.set();
    startAnew(navigation);
  }
  return (
    <TutorialScreen
      navigation={navigation}
      welcome={{ page: <Welcome />, label: 'VER MAIS' }}
      pages={TUTORIAL_DATA}
      end={{ label: 'Ver meus boletos', onPress: closeTutorial }}
      onClose={closeTutorial}
    />
  );
}

function Welcome() {
  const styles = useStyles(WelcomeStyles);
  return (
    <View style={styles.welcome}>
      <Icon name="rel-kov-icon" size="display" color={KovColors.KovYellow} />
      <Title size="display" color="white" highlightColor="#E77477">
        Chegou um novo DDA para você!
      </Title>
    </View>
  );
}

const WelcomeStyles = createStyles((tokens) => ({
  welcome: {
    flex: 1,
    alignSelf: 'stretch',
    justifyContent: 'center',
    gap: tokens.SizeSpaceLarge,
    padding: tokens.SizeSpaceLarge,
    borderRadius: tokens.SizeBorderRadiusLarge,
    backgroundColor: tokens.ColorBackgroundHighlightDefault,
  },
}));
