import type { ReactNode } from 'react';
import { View } from 'react-native';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { type NewsKind, NewsMark } from '@/design-system/components/icon/NewsMark';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Caption } from '@/design-system/components/text/Caption';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, fadeFrom, useStyles } from '@/design-system/theme';
import { inLanguage } from '@/design-system/translations/language';
import { leaveForHome } from '../flow/goHome';
import { useBack } from '../flow/useBack';
import { type Detail, Details } from './Details';

interface Step {
  label: string;
  iconName?: string;
  /** By default it closes the result. */
  onPress?(): void;
}

interface ResultHeadProps {
  kind?: NewsKind;
  /** Replaces the standard icon of the `kind`. */
  iconName?: string;
  /** A short text above the title. */
  lead?: string;
  title?: string;
  /** "R$ 120,00" */
  amount?: string;
  text?: string;
}

export interface Result extends ResultHeadProps {
  title: string;
  details?: Detail[];
  /** The most likely next step, and an alternative. Without any step, a button leads to the home. */
  next?: Step;
  other?: Step;
}

export interface ResultReceipt {
  /** Replaces "Ver comprovante". */
  label?: string;
  iconName?: string;
  open(): void;
  /** Makes sharing the main button. Left out if something else is more urgent. */
  share?(): void;
}

interface Props extends Result {
  /** Title in the screen's header. */
  heading?: string;
  /** Has to close the journey, because nobody should go back from a result to the steps before it. */
  onClose(): void;
  /** If closing returns to an area's own home, this adds a button to the header that leaves the area. */
  exit?: Required<Pick<Step, 'label' | 'onPress'>>;
  receipt?: ResultReceipt;
  /** Below the details, for example further actions. */
  children?: ReactNode;
}

/** Shows the result of a journey, and what the customer can do next. */
export function ResultScreen({ heading, onClose, exit, receipt, children, ...result }: Props) {
  const { kind = 'done', details = [], next, other } = result;
  const styles = useStyles(ResultScreenStyles);
  useBack(onClose);
  const share = receipt?.share && {
    label: inLanguage('Compartilhar comprovante', 'Share receipt'),
    iconName: 'ui-share',
    onPress: receipt.share,
  };
  const steps = [share, next, other].filter((step) => typeof step === 'object');
  if (steps.length === 0) steps.push({ label: inLanguage('Voltar ao início', 'Back to the home page'), onPress: leaveForHome });
  return (
    <ScreenContainer
      header={<NavbarHeader title={heading} showCloseButtonOnly home={exit} onClose={onClose} />}
      footer={steps.map((step, place) => (
        <Button key={step.label} onPress={onClose} {...step} kind={place > 0 ? 'transparent' : undefined} />
      ))}
      style={styles.fades[kind]}
    >
      <ResultHead {...result} />
      <Details
        details={details}
        stub={
          receipt && (
            <NavigationLine
              label={receipt.label ?? inLanguage('Ver comprovante', 'See receipt')}
              prefixIconProps={{ name: receipt.iconName ?? 'banking-bill-paid' }}
              onPress={receipt.open}
            />
          )
        }
      />
      {children}
    </ScreenContainer>
  );
}

/** What has happened, for results that need a screen of their own. If nothing has happened yet, it's soft. */
export function ResultHead({ isSoft, children, ...props }: ResultHeadProps & { isSoft?: boolean; children?: ReactNode }) {
  const { kind = 'done', iconName = icons[kind], lead, title, amount, text } = props;
  const styles = useStyles(ResultScreenStyles);
  return (
    <View style={styles.head}>
      <NewsMark isStrong={!isSoft} name={iconName} news={kind} style={styles.mark} />
      {lead && <Caption soft>{lead}</Caption>}
      {title && (
        <Title size="large" style={styles.centred}>
          {title}
        </Title>
      )}
      {amount && (
        <Title size="hero" style={styles.centred}>
          {amount}
        </Title>
      )}
      {text && (
        <Paragraph soft style={styles.centred}>
          {text}
        </Paragraph>
      )}
      {children}
    </View>
  );
}

const icons = { done: 'check', waiting: 'ui-clock', notice: 'ui-information', failed: 'ui-close' };

export const ResultScreenStyles = createStyles((tokens) => {
  const attention = fadeFrom(tokens.ColorBackgroundEmphasisSoft, tokens);
  return {
    head: { alignItems: 'center', gap: tokens.SizeSpaceXsmall, paddingBottom: tokens.SizeSpaceRegular },
    mark: { marginBottom: tokens.SizeSpaceRegular },
    centred: { textAlign: 'center' },
    fades: {
      done: fadeFrom(tokens.ColorBackgroundSuccessSoft, tokens),
      waiting: attention,
      notice: attention,
      failed: fadeFrom(tokens.ColorBackgroundCriticalSoft, tokens),
    },
  };
});
