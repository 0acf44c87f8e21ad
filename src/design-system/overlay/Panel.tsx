import { View } from 'react-native';
import { a11y, type Box } from '../box';
import { createStyles, getShadowLevelStyle, useStyles } from '../theme';
import { inLanguage } from '../translations/language';

interface Props extends Box {
  /** Read aloud when the panel opens, so use its title. */
  label?: string;
}

const PanelStyles = createStyles((tokens) => ({
  panel: {
    flexShrink: 1,
    borderRadius: 24,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
    ...getShadowLevelStyle(tokens, '02'),
  },
}));

export function Panel({ label, style, children, ...props }: Props) {
  const styles = useStyles(PanelStyles);
  return (
    <View
      {...a11y(props)}
      {...{ lang: inLanguage('pt-BR', 'en') }}
      role="dialog"
      aria-modal
      aria-label={label ?? 'Aviso'}
      tabIndex={-1}
      style={[styles.panel, noOutline, style]}
    >
      {children}
    </View>
  );
}

// Only screen readers need this focus, so it has no visible outline.
const noOutline = { outlineStyle: 'none' } as object;
