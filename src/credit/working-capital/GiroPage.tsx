/*
 * Gives the credit page its working capital heading, unless props bring another.
 */
import { CreditPage, type CreditPageProps } from '../shared/CreditPage';

export const GiroPage = (props: CreditPageProps) => <CreditPage heading="Capital de giro" {...props} />;
