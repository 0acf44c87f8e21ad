/*
 * Fades in a card about Pix after storage has answered that the tutorial wasn't displayed yet, and
 * fades it out when its button or its close action is used. `isShown` decides whether the card is
 * rendered, `opacity` how visible it is.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { BUNDLES } from '@/core/bundles';
import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { course } from '@/design-system/components/feedback/round';
import { animate } from '@/design-system/motion';
import { useCanOpen } from '@/journeys/entries';
import { KovInfoCard } from '@/ui-kit/row/KovInfoCard';
import { HomeTutorialPJ } from './tutorial';

const FADE = 500;
/** Turns once and then pauses. */
const TURN = { duration: 5000, transform: { rotate: course([0, 0.2], [0, 360]) } };
const pix = { ...screenRecord('PixInitial'), targetBundle: BUNDLES.PIX, checkAuthorization: true };

/** Shown to a company once, to explain what its home offers. */
export function CompanyTutorial({ navigation }: { navigation: Navigation }) {
  const canUsePix = useCanOpen(pix);
  // False until storage has answered, so the card can't flash up for a company that has seen it.
  const [isShown, setShown] = useState(false);
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    void HomeTutorialPJ.tutorialWasDisplayed().then((wasShown) => setShown(!wasShown));
  }, []);
  useEffect(() => {
    if (isShown) animate(opacity, 1, undefined, FADE);
  }, [isShown, opacity]);
  if (!isShown || !canUsePix) return null;

  // The flag is stored at once, but the card is removed through the callback given to `animate`,
  // as an unmounted card would have nothing left to fade.
  function leave() {
    void HomeTutorialPJ.setTutorialWasDisplayed(true);
    animate(opacity, 0, () => setShown(false), FADE);
  }
  return (
    <Animated.View style={{ opacity }}>
      <KovInfoCard
        icon="fin-pix"
        iconMotion={TURN}
        title="Pix para a sua empresa"
        description="Pague e receba a qualquer hora, direto do início."
        buttonLabel="Conhecer"
        buttonAction={() => {
          leave();
          void open(pix, navigation);
        }}
        onCloseAction={leave}
      />
    </Animated.View>
  );
}
