import { accountLabels } from '../account/labels';
import { cardLabels } from '../cards/labels';
import { frameLabels } from '../frame/labels';
import { homeLabels } from '../home/labels';
import { noticeLabels } from '../notices/labels';
import { passwordLabels } from '../passwords/labels';
import { phoneLabels } from '../phones/labels';
import { settingsLabels } from '../settings/labels';
import { termLabels } from '../terms/labels';
import { transferLabels } from '../transfers/labels';

/** Texts by key, in Portuguese and English. */
export type Labels = Record<string, readonly [portuguese: string, english: string]>;

// Each feature has its own file with texts.
const own = {
  ...frameLabels,
  ...homeLabels,
  ...accountLabels,
  ...phoneLabels,
  ...passwordLabels,
  ...settingsLabels,
  ...noticeLabels,
  ...termLabels,
  ...transferLabels,
  ...cardLabels,
};

export type Rotulo = keyof typeof own;
/** The server can send additional keys, and refers to some of them itself. */
export type Rotulos = Record<Rotulo, string> & Record<string, string | undefined>;

export const DEFAULT_LANGUAGE = 'pt-BR';

/** Adds the app's own texts for keys that the server's dictionary lacks, so that no button is empty. */
export function completeRotulos(idioma: string, dictionary: Record<string, string> = {}): Rotulos {
  const place = languageOf(idioma) === 'pt' ? 0 : 1;
  const ours = Object.entries(own).map(([key, texts]) => [key, texts[place]]);
  const theirs = Object.entries(dictionary).filter(([, text]) => text);
  return Object.fromEntries([...ours, ...theirs]);
}

export const languageOf = (idioma: string) => idioma.split('-')[0];
