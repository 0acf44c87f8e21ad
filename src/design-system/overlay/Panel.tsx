import { View } from 'react-native';
import { a11y, type Box } from '../box';
import { createStyles, getShadowLevelStyle, useStyles } from '../theme';

interface Props extends Box {
  /** Spoken when the panel opens: its title. */
  label?: string;
  role?: 'dialog' | 'alertdialog';
}

const PanelStyles = createStyles((tokens) => ({
  panel: {
    flexShrink: 1,
    borderRadius: 24,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
    ...getShadowLevelStyle(tokens, '02'),
  },
}));

/** The white surface of alerts, modals and sheets. */
export function Panel({ label, role = 'dialog', style, children, ...props }: Props) {
  const styles = useStyles(PanelStyles);
  return (
    <View
      {...a11y(props)}
      role={role}
      aria-modal
      aria-label={label ?? 'Aviso'}
      tabIndex={-1}
      style={[styles.panel, noOutline, style]}
    >
      {children}
    </View>
  );
}

// It takes the focus only to be read out.
const noOutline = { outlineStyle: 'none' } as object;
