import { StepPage, type StepPageProps } from '@/journeys/pages/StepPage';

export type CreditPageProps = StepPageProps;

/** Layout of all steps in the credit area. */
export const CreditPage = (props: CreditPageProps) => <StepPage heading="Empréstimos" {...props} />;
