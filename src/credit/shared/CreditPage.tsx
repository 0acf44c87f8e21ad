import { StepPage, type StepPageProps } from '@/journeys/pages/StepPage';

export type CreditPageProps = StepPageProps;

/** The frame of a step of any credit journey. */
export const CreditPage = (props: CreditPageProps) => <StepPage heading="Empréstimos" {...props} />;
