import { useRef } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { Icon } from '@/design-system/components/icon/Icon';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Label } from '@/design-system/components/text/Label';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { useOwnForm } from '@/design-system/form';
import { createStyles, useStyles } from '@/design-system/theme';
import { Loaded } from '@/journeys/Loaded';
import { SecretField, type SecretFieldHandle } from '@/journeys/SecretField';
import { ClientCard } from './ClientCard';
import { type PasswordParams, useAccountChallenge } from './client';
import { forms, newPasswordForm, type PasswordForm } from './forms';
import { PasswordHeader } from './PasswordHeader';
import { sendPassword, type Typed } from './sendPassword';

interface Props {
  navigation: Navigation;
  route: { name: string; params?: PasswordParams };
}

/** Registers, changes, locks or unlocks a password: what exactly, its route says. */
export default function PasswordFormScreen({ navigation, route: { name, params = {} } }: Props) {
  const form = forms[name] ?? newPasswordForm(params);
  const { clientParameters, query } = useAccountChallenge(params);
  // A customer who is logged in came from the central and goes back there.
  const closes = form.digits === 8 || !KovUser.isUserLoggedIn();
  return (
    <ScreenContainer
      header={<PasswordHeader navigation={navigation} title={form.header} closes={closes} />}
      footer={
        query.data && <Button label={form.confirm ?? 'CONFIRMAR'} width="auto" debounceTime={500} onPressFormBehavior="submit" />
      }
    >
      <Loaded query={query}>
        {(accountChallengeInfo) => (
          <>
            <ClientCard client={clientParameters} challenge={accountChallengeInfo} />
            <Fields
              form={form}
              onSubmit={(typed, field) =>
                sendPassword({ form, typed, field, navigation, params: { ...params, clientParameters, accountChallengeInfo } })
              }
            />
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

interface FieldsProps {
  form: PasswordForm;
  /** The field shows what the bank says against the password in use. */
  onSubmit(typed: Typed, field: SecretFieldHandle | null): void;
}

function Fields({ form, onSubmit }: FieldsProps) {
  const { title, text, warning, digits, alphanumeric, signedWith, createsNew } = form;
  const styles = useStyles(FieldsStyles);
  const current = useRef<SecretFieldHandle>(null);
  const next = useRef<SecretFieldHandle>(null);
  useOwnForm({ oneErrorAtATime: true, onSubmit: (typed) => onSubmit(typed, current.current) });
  const asksCurrent = signedWith === 'current';
  return (
    <>
      {warning && (
        <View style={styles.warning}>
          <Icon name="interface-alert-diamond" color={styles.warningColor} />
          <View style={styles.warningTexts}>
            <Label>Atenção</Label>
            <Paragraph size="small">{warning}</Paragraph>
          </View>
        </View>
      )}
      <View>
        <Title>{title}</Title>
        {text && <Paragraph color={styles.textColor}>{text}</Paragraph>}
      </View>
      {asksCurrent && (
        <SecretField
          ref={current}
          name="current"
          label={createsNew ? 'Senha atual' : `Senha de ${digits} dígitos`}
          accessibilityLabel={createsNew ? `Senha atual de ${digits} dígitos` : undefined}
          length={digits}
          autoFocus
        />
      )}
      {createsNew && (
        <>
          <SecretField
            ref={next}
            name="next"
            label="Nova senha"
            accessibilityLabel={`Nova senha de ${digits} dígitos`}
            length={digits}
            alphanumeric={alphanumeric}
            autoFocus={!asksCurrent}
          />
          <SecretField name="repeated" repeats={next} label="Repita a nova senha" length={digits} alphanumeric={alphanumeric} />
        </>
      )}
    </>
  );
}

const FieldsStyles = createStyles((tokens) => ({
  textColor: tokens.ColorTextSoft,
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
