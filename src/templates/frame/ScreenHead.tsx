/*
 * Draws the head of a screen from the parameters in the screen's context. `ScreenHead` takes out
 * the stepper and the message and passes the remaining parameters to `Heading`. `Heading` is
 * separate because list templates also use it for a header of their own.
 */
import { View } from 'react-native';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { Stepper } from '@/design-system/components/timeline/Stepper';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovText } from '@/ui-kit/basics/KovText';
import { useParameters } from '../actions/screen';
import type { Params } from '../description/configuration';
import { asText, recordsOf } from '../description/reading';
import { InlineMessage } from './InlineMessage';

/** The top of every template: steps, title and message, as far as the server sends them. */
export function ScreenHead() {
  // `heading` holds all other parameters of the screen, but `Heading` reads just the title,
  // description and hint.
  const { stepper, inlineMessage, ...heading } = useParameters().screenParams ?? {};
  // The stepper depends on the first step having a text as its title. Steps are reduced to their
  // titles, so other fields from the server don't reach the component.
  return (
    <>
      {typeof stepper?.steps?.[0]?.title === 'string' && (
        <Stepper
          steps={recordsOf(stepper.steps).map(({ title }) => ({ title }))}
          currentProcessStepNumber={stepper.currentStep}
          compact={stepper.compact}
          compactShowDefaultTitle={stepper.compactShowDefaultTitle}
        />
      )}
      <Heading item={heading} />
      <InlineMessage item={inlineMessage ?? {}} />
    </>
  );
}

export function Heading({ item }: { item: Params }) {
  const styles = useStyles(HeadingStyles);
  const [title, description, hint] = [item.title, item.description, item.hint].map(asText);
  // Without this, an empty view would remain, and its margin and the parent's gap would still take
  // up space.
  if (!title && !description && !hint) return null;
  return (
    <View style={styles.heading}>
      {hint && <Caption soft>{hint}</Caption>}
      {title && <Title>{title}</Title>}
      {description && (
        <KovText secondary convertHtml>
          {description}
        </KovText>
      )}
    </View>
  );
}

const HeadingStyles = createStyles((tokens) => ({
  heading: { gap: tokens.SizeSpaceXsmall, marginBottom: tokens.SizeSpaceXsmall },
}));
