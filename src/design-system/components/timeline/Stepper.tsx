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
  /** The step that the process has reached. The first one is 1. */
  currentProcessStepNumber?: number;
  /** The step to show, by default the one that the process has reached. */
  activeStepNumber?: number;
  /** Needs little height, for use inside a header. */
  compact?: boolean;
  /** Compact form: adds a text such as "Etapa 2 de 4". */
  compactShowDefaultTitle?: boolean;
  /** Compact form: adds the step's name. */
  titled?: boolean;
  /** Lets the customer go back to the steps that have been reached. */
  interactive?: boolean;
  /** For steps that are screens of their own: called when a step is tapped, which then isn't shown here. */
  onStepPress?(number: number): void;
}

export const StepperStyles = createStyles((tokens) => ({
  marks: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceXsmall },
  text: { marginTop: tokens.SizeSpaceSmall },
}));
export type StepperStylesType = ReturnType<typeof StepperStyles>;

/** Shows how far the customer is in a process with several steps. */
export function Stepper(props: StepperPropsType) {
  const { steps, currentProcessStepNumber = 1, activeStepNumber, compact, compactShowDefaultTitle, titled, interactive } = props;
  const { onStepPress = show } = props;
  const styles = useStyles(StepperStyles);
  const content = useRef<View>(null);
  const given = activeStepNumber ?? currentProcessStepNumber;
  const [chosen, setChosen] = useState({ given, active: given });
  // A step that the customer has tapped stays selected until the screen moves to another one.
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
            onPress={interactive && index + 1 <= currentProcessStepNumber ? () => onStepPress(index + 1) : undefined}
          />
        ))}
      </View>
      {(!compact || compactShowDefaultTitle) && (
        <Caption size="small" soft style={styles.text}>
          {place}
        </Caption>
      )}
      {(!compact || titled) && step && <Title size="xSmall">{step.title}</Title>}
      <View ref={content}>{step?.content}</View>
    </View>
  );
}
