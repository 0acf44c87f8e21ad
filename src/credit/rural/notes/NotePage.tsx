/*
 * Gives `RuralPage` a default heading, which a `heading` among the props replaces.
 */
import type { CreditPageProps } from '../../shared/CreditPage';
import { RuralPage } from '../RuralPage';

const NOTES_TITLE = 'Cédula de produto rural';

export const NotePage = (props: CreditPageProps) => <RuralPage heading={NOTES_TITLE} {...props} />;
