import { StepPage, type StepPageProps } from '@/journeys/pages/StepPage';

/** Layout of the currency exchange screens. */
export const ExchangePage = (props: StepPageProps) => <StepPage heading="Câmbio" {...props} />;
