/*
 * Walks the menu of the person kind of customer only.
 */
import { walkMenusOf } from '../steps/walkMenu';

walkMenusOf(['person']);
