import { StepPage, type StepPageProps } from '@/journeys/pages/StepPage';

/** The frame of the exchange centre's screens. */
export const ExchangePage = (props: StepPageProps) => <StepPage heading="Câmbio" {...props} />;
