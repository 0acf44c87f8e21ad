import { type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import { setFocusToAccessibility } from '../../accessibility';
import { a11y, type Box } from '../../box';
import { createStyles, useStyles } from '../../theme';
import { Caption } from '../text/Caption';
import { Title } from '../text/Title';
import { StepMark } from './StepMark';

export interface StepperPropsType extends Omit<Box, 'children'> {
  steps: { title: string; content?: ReactNode }[];
  /** How far the process has come. The first step is 1. */
  currentProcessStepNumber?: number;
  /** The step that shows; without it the one that the process has reached. */
  activeStepNumber?: number;
  /** Takes little height, as part of a header. */
  compact?: boolean;
  /** In the compact form, says which step of how many it is. */
  compactShowDefaultTitle?: boolean;
  /** In the compact form, says what the step is called. */
  titled?: boolean;
  /** The customer can look at the steps that the process has reached. */
  interactive?: boolean;
}

export const StepperStyles = createStyles((tokens) => ({
  marks: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceXsmall },
  text: { marginTop: tokens.SizeSpaceSmall },
  softColor: tokens.ColorTextSoft,
}));
export type StepperStylesType = ReturnType<typeof StepperStyles>;

/** Where the customer is in a process of several steps. */
export function Stepper(props: StepperPropsType) {
  const { steps, currentProcessStepNumber = 1, activeStepNumber, compact, compactShowDefaultTitle, titled, interactive } = props;
  const styles = useStyles(StepperStyles);
  const content = useRef<View>(null);
  const given = activeStepNumber ?? currentProcessStepNumber;
  const [chosen, setChosen] = useState({ given, active: given });
  // What the customer looks at holds until the screen shows another step.
  const active = chosen.given === given ? chosen.active : given;
  const step = steps[active - 1];
  const place = `Etapa ${active} de ${steps.length}`;

  function show(number: number) {
    setChosen({ given, active: number });
    if (!compact) setFocusToAccessibility('Stepper', content);
  }
  return (
    <View {...a11y({ accessibilityLabel: [place, step?.title].filter(Boolean).join(': '), ...props })} style={props.style}>
      <View style={styles.marks}>
        {steps.map(({ title }, index) => (
          <StepMark
            key={index}
            number={index + 1}
            title={title}
            compact={compact}
            isActive={index + 1 === active}
            isReached={index + 1 <= currentProcessStepNumber}
            isDone={index + 1 < currentProcessStepNumber}
            isFirst={index === 0}
            onPress={interactive && index + 1 <= currentProcessStepNumber ? () => show(index + 1) : undefined}
          />
        ))}
      </View>
      {(!compact || compactShowDefaultTitle) && (
        <Caption size="small" color={styles.softColor} style={styles.text}>
          {place}
        </Caption>
      )}
      {(!compact || titled) && step && <Title size="xSmall">{step.title}</Title>}
      <View ref={content}>{step?.content}</View>
    </View>
  );
}
