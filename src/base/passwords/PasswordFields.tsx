/*
 * Turns the description of a password form into input fields and hands the typed values to
 * `onSubmit`. Two independent properties decide what is asked: `signedWith` being "current" adds
 * the existing password, and `createsNew` adds the fields for a new one. A change asks for both,
 * while an action that only needs a signature asks for the first. The button that submits isn't
 * here but in the footer of the surrounding screen.
 */
import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { Label } from '@/design-system/components/text/Label';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { sentenceCase } from '@/design-system/writing/sentenceCase';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { NewSecretFields } from '@/journeys/secret/NewSecretFields';
import { SecretField } from '@/journeys/secret/SecretField';
import type { PasswordForm } from './forms';
import type { Typed } from './sendPassword';

interface Props {
  form: PasswordForm;
  onSubmit(typed: Typed): void;
}

/** The fields of a form for passwords. */
export function PasswordFields({ form, onSubmit }: Props) {
  const { title, text, warning, digits, alphanumeric, signedWith, createsNew } = form;
  const styles = useStyles(PasswordFieldsStyles);
  // This also steers the focus: the new password gets it when no current one is asked. With a
  // warning and a current password, neither field takes it. The label depends on `createsNew`: for
  // 6 digits it is "Senha de 6 dígitos" alone, but "Senha atual" next to a new password.
  const asksCurrent = signedWith === 'current';
  return (
    <ScreenForm onSubmit={onSubmit}>
      {warning && (
        <View style={styles.warning}>
          <Icon name="interface-alert-diamond" color={styles.warningColor} />
          <View style={styles.warningTexts}>
            <Label>Atenção</Label>
            <Paragraph size="small">{warning}</Paragraph>
          </View>
        </View>
      )}
      <View style={styles.texts}>
        <Title accessibilityLabel={title}>{sentenceCase(title)}</Title>
        {text && <Paragraph soft>{text}</Paragraph>}
      </View>
      {asksCurrent && (
        <SecretField
          name="current"
          label={createsNew ? 'Senha atual' : `Senha de ${digits} dígitos`}
          accessibilityLabel={createsNew ? `Senha atual de ${digits} dígitos` : undefined}
          length={digits}
          alphanumeric={alphanumeric}
          // The keyboard could hide the warning.
          autoFocus={!warning}
        />
      )}
      {createsNew && <NewSecretFields length={digits} alphanumeric={alphanumeric} autoFocus={!asksCurrent} />}
    </ScreenForm>
  );
}

/**
 * `flex: 1` gives the texts the width left beside the icon, so a long warning wraps.
 * `warningColor` is a bare colour because the icon takes it as a property, not as a style.
 */
const PasswordFieldsStyles = createStyles((tokens) => ({
  texts: { gap: tokens.SizeSpaceXsmall },
  warning: {
    flexDirection: 'row',
    gap: tokens.SizeSpaceSemiregular,
    padding: tokens.SizeSpaceRegular,
    borderRadius: tokens.SizeBorderRadiusLarge,
    backgroundColor: tokens.ColorBackgroundEmphasisSoft,
  },
  warningTexts: { flex: 1, gap: tokens.SizeSpaceXsmall },
  warningColor: tokens.ColorIconWarning,
}));
