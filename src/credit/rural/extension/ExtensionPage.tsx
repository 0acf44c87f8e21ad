/*
 * Gives the extension scenes their common heading.
 */
import type { CreditPageProps } from '../../shared/CreditPage';
import { RuralPage } from '../RuralPage';

/**
 * Also used directly by the signing scene, which has no `ExtensionPage`.
 */
export const EXTENSION = 'Prorrogação de operação';

/**
 * The heading comes before the spread, so a caller's own heading wins.
 */
export const ExtensionPage = (props: CreditPageProps) => <RuralPage heading={EXTENSION} {...props} />;
