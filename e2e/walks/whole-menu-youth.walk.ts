/*
 * Walks the menu of the youth kind of customer only.
 */
import { walkMenusOf } from '../steps/walkMenu';

walkMenusOf(['youth']);
