import { CreditPage, type CreditPageProps } from '../shared/CreditPage';

/** The frame of a rural screen. A step passes `step`, `title` and `progress`, which stand above its content. */
export const RuralPage = (props: CreditPageProps) => <CreditPage heading="Custeio agropecuário" {...props} />;
