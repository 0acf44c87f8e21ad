import { FeatureFlag, inPilot } from '@/core/features';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { KovSettings } from '@/core/shell';
import { KovUser } from '@/core/user';
import { Icon } from '@/design-system/components/icon/Icon';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, getShadowLevelStyle, useStyles } from '@/design-system/theme';

const host = () => FeatureFlag.getFeatureValue('HOST_PESQUISA') ?? 'pesquisa.kovara.com.br';

async function openSurvey(navigation: Navigation) {
  const version = await KovSettings.getAppVersion().catch(() => '');
  const page = `https://${host()}/pesquisa/nps.html?id=1&?cliente=${KovUser.mci}${version && `&?versao=${version}`}`;
  await open({ type: NavigationTypes.WEBVIEW, target: page, params: { title: 'Sua opinião' } }, navigation);
}

/** A button for feedback, which only some customers see. */
export function OpinionButton({ navigation }: { navigation: Navigation }) {
  const styles = useStyles(OpinionButtonStyles);
  if (!inPilot('FEATURE_SUGESTION_BUTTON')) return null;
  return (
    <PressArea
      accessibilityLabel="Dê sua opinião sobre o novo aplicativo"
      debounceTime={500}
      onPress={() => void openSurvey(navigation)}
      style={styles.button}
    >
      <Icon name="chat-bubble" color={styles.color} />
    </PressArea>
  );
}

const OpinionButtonStyles = createStyles((tokens) => ({
  button: {
    position: 'absolute',
    right: 16,
    bottom: 16,
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: tokens.ColorButtonPrimaryDefault,
    ...getShadowLevelStyle(tokens, '01'),
  },
  color: tokens.ColorIconOnHighlight,
}));
