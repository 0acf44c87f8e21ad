import { AnalyticsCentral } from '@/core/analytics';
import { DateUtil } from '@/core/date';
import { FeatureFlag, inPilot } from '@/core/features';
import { askIvro, askWex, type Understood } from '../operations';
import type { MenuItem, MenuParameter } from '../tree/MenuItem';
import { ENTITIES } from './entities';

// The assistant finds the menu entry for a sentence, and recognises date, amount and person in it.

/** Initial values for the entry's screen. */
interface IvroParams {
  date?: string;
  name?: string;
  value?: string;
  /** The customer can still change everything. */
  editable: true;
}

const STOP_WORDS = 'a o as os à ao um uma de da do das dos para pra pro e com no na em por'.split(' ');

const removeStopWordsFromString = (text: string) =>
  text
    .split(/\s+/)
    .filter((word) => word && !STOP_WORDS.includes(word.toLowerCase()))
    .join(' ');

export function getIvroParameters({ entities = [] }: Understood, input: string): IvroParams {
  const params: IvroParams = { editable: true };
  for (const { entity, value, location } of entities) {
    if (entity === ENTITIES.DATE) params.date = DateUtil.format(value);
    if (entity === ENTITIES.VALUE && Number.isFinite(Number(value))) params.value = Number(value).toFixed(2);
    if (entity === ENTITIES.CUSTOM && value === ENTITIES.DESTINATION) {
      params.name = removeStopWordsFromString(input.slice(...location));
    }
  }
  return params;
}

/** Adds the recognised details to the entry's parameters. Entries without parameters stay unchanged. */
export function appendIvroParamsOnMenuItem(menuItem: MenuItem, ivroParams?: IvroParams): MenuItem {
  const inner = menuItem.protocolo?.protocolo;
  if (!ivroParams || !inner) return menuItem;
  const { date, name, value, editable } = ivroParams;
  const said: MenuParameter[] = Object.entries({ date, name, value, editable }).flatMap(([nome, valor]) =>
    valor === undefined ? [] : { nome, valor },
  );
  const protocolo = { ...inner, parametros: [...said, ...(inner.parametros ?? [])] };
  return { ...menuItem, protocolo: { ...menuItem.protocolo, protocolo } };
}

/** The assistant may also find a group. The customer then chooses one of its entries, which needs the details too. */
const filledIn = (item: MenuItem, ivroParams: IvroParams): MenuItem => ({
  ...appendIvroParamsOnMenuItem(item, ivroParams),
  subitemDeMenu: item.subitemDeMenu?.map((entry) => filledIn(entry, ivroParams)),
});

/** Undefined if no entry matches. It never rejects, but returns why the assistant can't be reached. */
export async function fetchMatchingMenuItem(input: string): Promise<MenuItem | Error | undefined> {
  const ask = FeatureFlag.isFeatureEnabled('ACESSAR_IVRO_DIRETO') ? askIvro : askWex;
  try {
    const understood = await ask({
      input,
      ivroCorpusPiloto: inPilot('IVRO_CORPUS_PILOTO'),
      ivroCorpusPilotoRestrito: inPilot('IVRO_CORPUS_PILOTO_RESTRITO'),
    });
    const item = understood.output?.item;
    return item ? filledIn(item, getIvroParameters(understood, input)) : undefined;
  } catch (error) {
    const failure = error as Error;
    AnalyticsCentral.getInstance().sendPiwikEvent('MENU_VOICE_ASSISTANT', 'IVRO_REQUEST_ERROR', failure.message);
    return failure;
  }
}
