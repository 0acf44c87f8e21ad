// How each kind of target opens, except screens. Targets also come from servers and messages, so each opener checks that the text
// has the expected form.
import { KovLinking } from '@/core/files';
import { navigateAnywhere } from '@/core/navigation/elsewhere';
import { isAction, KovRenderer } from '@/core/navigation/KovRenderer';
import { journeyOpener, kit } from '@/core/ports';
import { isSecurePage, type Navigation, type NavigationRecord, NavigationTypes, type TemplateJourney } from '@/core/records';

/** Returns undefined if it can't show this record, and false if it has told the customer why not. */
type Opener = (target: string, record: NavigationRecord, navigation?: Navigation) => boolean | undefined | Promise<boolean>;

const paramsOf = ({ params, screenParams }: NavigationRecord) => params ?? screenParams;

const render: Opener = (action, record) => {
  if (!isAction(action)) return undefined;
  KovRenderer.render(action, paramsOf(record));
  return true;
};

const leaveFor = (address: string, advice?: string) =>
  KovLinking.openURL(address).then(
    () => true,
    ({ message }: Error) => {
      kit().KovAlert.alert(advice ?? message, 'ERROR');
      return false;
    },
  );

/** Records that the bank publishes may have the journey's names next to `type` instead of inside the parameters. */
function journeyOf(record: NavigationRecord): TemplateJourney {
  const journey: TemplateJourney = { ...(record as TemplateJourney), ...paramsOf(record) };
  const { partner, partnerName, serviceName, entryPoint, versionFlow, requestParams } = journey;
  return { partner, partnerName, serviceName, entryPoint, versionFlow, requestParams };
}

export const openers: Record<number, Opener | undefined> = {
  [NavigationTypes.RENDER]: render,

  // Native screens are opened by name, and each starts at its step "entrada".
  [NavigationTypes.NATIVE_SCREEN]: (target, record) => render(/^\w+$/.test(target) ? `tela/${target}/entrada` : target, record),

  [NavigationTypes.BROWSER]: (address) => (/^(https|tel|mailto):/i.test(address) ? leaveFor(address) : undefined),

  [NavigationTypes.EXTERNAL_APP]: (address) =>
    /^(?!http:)[a-z][a-z\d+.-]*:/i.test(address)
      ? leaveFor(address, 'Não foi possível abrir o aplicativo. Confira se ele está instalado.')
      : undefined,

  [NavigationTypes.WEBVIEW]: (uri, record, navigation) =>
    navigation && isSecurePage(uri)
      ? navigateAnywhere(navigation, 'WebViewScreen', { uri, title: paramsOf(record)?.title })
      : undefined,

  [NavigationTypes.OSTREL]: (_, record, navigation) => navigation && journeyOpener()?.(journeyOf(record), navigation),
};
