import { CreditPage, type CreditPageProps } from '../shared/CreditPage';

/** Layout of the rural credit screens. Steps pass `step`, `title` and `progress`, which are shown at the top. */
export const RuralPage = (props: CreditPageProps) => <CreditPage heading="Custeio agropecuário" {...props} />;
