import { View } from 'react-native';
import { FeatureFlag, inPilot } from '@/core/features';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { KovSettings } from '@/core/shell';
import { KovUser } from '@/core/user';
import { Icon } from '@/design-system/components/icon/Icon';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, getShadowLevelStyle, useStyles } from '@/design-system/theme';
import { KovFade } from '@/ui-kit/basics/KovFade';
import { useIsScrolling } from '../widgets/seen';

const host = () => FeatureFlag.getFeatureValue('HOST_PESQUISA') ?? 'pesquisa.kovara.com.br';

async function openSurvey(navigation: Navigation) {
  const version = await KovSettings.getAppVersion().catch(() => '');
  const page = `https://${host()}/pesquisa/nps.html?id=1&?cliente=${KovUser.mci}${version && `&?versao=${version}`}`;
  await open({ type: NavigationTypes.WEBVIEW, target: page, params: { title: 'Sua opinião' } }, navigation);
}

const isOffered = () => inPilot('FEATURE_SUGESTION_BUTTON');

/** A button for feedback, which only some customers see. It disappears while they scroll, so that it never hides what they look for. */
export function OpinionButton({ navigation }: { navigation: Navigation }) {
  const styles = useStyles(OpinionButtonStyles);
  const isScrolling = useIsScrolling();
  if (!isOffered()) return null;
  return (
    <KovFade visible={!isScrolling} style={styles.place}>
      <PressArea
        accessibilityLabel="Dê sua opinião sobre o novo aplicativo"
        debounceTime={500}
        hitSlop={8}
        onPress={() => void openSurvey(navigation)}
        style={styles.button}
      >
        <Icon name="chat-bubble" color={styles.color} />
      </PressArea>
    </KovFade>
  );
}

/** At the end of the page, so that the page ends above the button. */
export const OpinionSpace = () => isOffered() && <View style={{ height: 28 }} />;

const OpinionButtonStyles = createStyles((tokens) => ({
  place: { position: 'absolute', right: 0, bottom: 12 },
  // As wide as the space between the amounts of a card and the screen's edge, so that it never covers one.
  button: {
    width: 36,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 22,
    borderBottomLeftRadius: 22,
    backgroundColor: tokens.ColorButtonPrimaryDefault,
    ...getShadowLevelStyle(tokens, '01'),
  },
  color: tokens.ColorIconOnHighlight,
}));
