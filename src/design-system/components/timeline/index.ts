export { Stepper, type StepperPropsType, StepperStyles, type StepperStylesType } from './Stepper';
export { Timeline, type TimelinePropsType } from './Timeline';
export { TimelineItem, type TimelineItemPropsType, TimelineItemStyles, type TimelineItemStylesType } from './TimelineItem';
