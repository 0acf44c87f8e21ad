import { tellNotShown } from '@/core/navigation/elsewhere';
import { open } from '@/core/open';
import { type Navigation, NavigationTypes } from '@/core/records';
import { entryOf } from '@/templates';
import { openInsuranceDocument } from '../../kit/documents';
import { closeInsuranceFlow } from '../../kit/exits';
import { isJsonText, uriToJson } from '../../kit/texts';

/** What the insurer hangs on a button or a row. It is carried as it comes, and read only here. */
export interface ServedAction {
  /** A kind of the tables below. */
  tipo?: string;
  /** A screen, an action of the shell, or an address. */
  destino?: string;
  /** Of a bundle other than the running one. */
  pacote?: string;
  /** As a record, as its JSON text, or like the query of an address. */
  parametros?: Record<string, any> | string;
}

/** SUBMIT isn't among them: only the screen knows what it sends. */
type Perform = (action: ServedAction, navigation: Navigation) => unknown;

const leadTo =
  (type: number): Perform =>
  (action, navigation) =>
    open({ type, target: action.destino, targetBundle: action.pacote, params: paramsOf(action) }, navigation);
const toScreen = leadTo(NavigationTypes.SCREEN);

const close = () => closeInsuranceFlow();

const actions: Record<string, Perform> = {
  closeModule: close,
  // So the personal-accident insurance calls it.
  moduleClose: close,
  openModule: toScreen,
  download: (action, navigation) => openInsuranceDocument(paramsOf(action), navigation),
  navigation: toScreen,
  // The kinds of links to other insurance.
  render: leadTo(NavigationTypes.RENDER),
  navigate: toScreen,
  module: toScreen,
  bundle: toScreen,
  redirect: leadTo(NavigationTypes.BROWSER),
};

function paramsOf({ parametros = {} }: ServedAction): Record<string, any> {
  if (typeof parametros !== 'string') return parametros;
  if (!parametros) return {};
  return isJsonText(parametros) ? JSON.parse(parametros) : uriToJson(parametros);
}

/** Does what the insurer has described. Of what this version doesn't know the customer is told. */
export async function onPressAction(action: ServedAction | undefined, navigation: Navigation): Promise<void> {
  const perform = entryOf(actions, action?.tipo);
  if (!action || !perform) return tellNotShown();
  try {
    await perform(action, navigation);
  } catch {
    // Its parameters are no query and no record.
    tellNotShown();
  }
}
