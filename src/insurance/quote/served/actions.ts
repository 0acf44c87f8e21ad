import { tellNotShown } from '@/core/navigation/elsewhere';
import { open } from '@/core/open';
import { type Navigation, NavigationTypes } from '@/core/records';
import { readJson } from '@/core/request';
import { entryOf } from '@/templates';
import { openInsuranceDocument } from '../../kit/documents';
import { closeInsuranceFlow } from '../../kit/exits';
import { isJsonText, uriToJson } from '../../kit/texts';

/** The action of a button or a row, as the insurer sends it. Only this file reads it. */
export interface ServedAction {
  /** One of the types in the tables below. */
  tipo: string;
  /** A screen, a native action or a web address. */
  destino?: string;
  /** The target bundle, if it isn't the current one. */
  pacote?: string;
  /** A record, the same as JSON text, or formatted like the query of a web address. */
  parametros?: Record<string, any> | string;
}

/** SUBMIT is missing here, because only the screen knows what to send. */
type Perform = (action: ServedAction, navigation: Navigation, known?: object) => unknown;

const leadTo =
  (type: number): Perform =>
  (action, navigation, known) =>
    open({ type, target: action.destino, targetBundle: action.pacote, params: { ...known, ...paramsOf(action) } }, navigation);
const toScreen = leadTo(NavigationTypes.SCREEN);

const close = () => closeInsuranceFlow();

const actions: Record<string, Perform> = {
  closeModule: close,
  // The name of `closeModule` in personal accident insurance.
  moduleClose: close,
  openModule: toScreen,
  download: (action, navigation) => openInsuranceDocument(paramsOf(action), navigation),
  navigation: toScreen,
  // Types of links to other insurance products.
  render: leadTo(NavigationTypes.RENDER),
  navigate: toScreen,
  module: toScreen,
  bundle: toScreen,
  redirect: leadTo(NavigationTypes.BROWSER),
};

function paramsOf({ parametros = {} }: ServedAction): Record<string, any> {
  if (typeof parametros !== 'string') return parametros;
  if (!parametros) return {};
  return isJsonText(parametros) ? readJson(parametros) : uriToJson(parametros);
}

/**
 * Runs an action described by the insurer. If this version doesn't know it, the customer is told. `known` is handed on to the next
 * screen, unless the insurer says otherwise.
 */
export async function onPressAction(action: ServedAction | undefined, navigation: Navigation, known?: object): Promise<void> {
  const perform = entryOf(actions, action?.tipo);
  if (!action || !perform) return tellNotShown();
  try {
    await perform(action, navigation, known);
  } catch {
    // The parameters have an invalid format.
    tellNotShown();
  }
}
