import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { BUNDLES } from '@/core/bundles';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { animate, repeat } from '@/design-system/motion';
import { useOpener } from '@/journeys/entries';
import { KovInfoCard } from '@/ui-kit/row/KovInfoCard';
import { HomeTutorialPJ } from './tutorial';

const FADE = 500;
const ICON_ROUND = 5000;
const pix = { type: NavigationTypes.SCREEN, target: 'PixInitial', targetBundle: BUNDLES.PIX, checkAuthorization: true };

/** Shows a company, once, what its home is best for. */
export function CompanyTutorial({ navigation }: { navigation: Navigation }) {
  const openPix = useOpener(pix, navigation);
  const [isShown, setShown] = useState(false);
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    HomeTutorialPJ.tutorialWasDisplayed().then((wasShown) => setShown(!wasShown));
  }, []);
  useEffect(() => {
    if (isShown) animate(opacity, 1, undefined, FADE);
  }, [isShown, opacity]);
  const [round] = useState(() => new Animated.Value(0));
  useEffect(() => (isShown ? repeat(round, ICON_ROUND, 0) : undefined), [isShown, round]);
  // One turn, then a rest.
  const rotate = round.interpolate({ inputRange: [0, 0.2, 1], outputRange: ['0deg', '360deg', '360deg'] });
  if (!isShown || !openPix) return null;

  function leave() {
    void HomeTutorialPJ.setTutorialWasDisplayed(true);
    animate(opacity, 0, () => setShown(false), FADE);
  }
  return (
    <Animated.View style={{ opacity }}>
      <KovInfoCard
        icon="fin-pix"
        iconStyle={{ transform: [{ rotate }] }}
        title="Pix para a sua empresa"
        description="Pague e receba a qualquer hora, direto do início."
        buttonLabel="Conhecer"
        buttonAction={() => {
          leave();
          openPix();
        }}
        onCloseAction={leave}
      />
    </Animated.View>
  );
}
