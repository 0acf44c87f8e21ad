import { KovAccountType } from '@/core/accounts/tables';
import { matchesText } from '@/design-system/search/matchesText';
import { answer, type Customer } from '@/sandbox';
import { askIvro, askWex, type Entity, findMenu, type Question } from './operations';
import { groups, type Kind } from './sample-menu';
import { leavesOf, type MenuItem } from './tree/MenuItem';
import { ENTITIES } from './voice/entities';

// Every table of screens, as text: the bank draws nothing.
const tables = import.meta.glob<string>(['/src/**/screens.ts', '/src/bundles/*.ts'], { query: '?raw', import: 'default' });

/** Areas ship apart, and an entry comes into the menu with its screen. */
async function findScreens(): Promise<Set<string>> {
  const texts = await Promise.all(Object.values(tables).map((load) => load()));
  return new Set(texts.flatMap((text) => [...text.matchAll(/^ +(\w+): /gm)].map(([, name]) => name)));
}

const kindOf = ({ mode, accounts }: Customer): Kind => (accounts[0]?.type === KovAccountType.BROTAL ? 'YOUTH' : mode);

async function menuOf(customer: Customer): Promise<MenuItem[]> {
  const kind = kindOf(customer);
  const screens = await findScreens();
  return groups.flatMap(({ texto, kinds, blocked, movesMoney, entries }, index) => {
    const codigo = String(32960 + index);
    const bloqueado = blocked?.includes(kind);
    const protocolo = { protocolo: { parametros: [], verificaAutorizacao: movesMoney } };
    const subitemDeMenu = entries.flatMap(([texto, acao, descricao = texto], place) =>
      screens.has(acao) ? { codigo: `${codigo}${place}`, codigoPai: codigo, texto, descricao, acao, protocolo, bloqueado } : [],
    );
    const isShown = kinds.includes(kind) && subitemDeMenu.length > 0;
    return isShown ? { codigo, texto, descricao: texto, bloqueado, subitemDeMenu } : [];
  });
}

/** The entry that shares most words with the sentence. */
function findItem(menu: MenuItem[], input: string): MenuItem | undefined {
  const words = input.split(/[^\p{L}]+/u).filter((word) => word.length > 2);
  const ranked = leavesOf(menu).map((item) => {
    const group = menu.find(({ codigo }) => codigo === item.codigoPai);
    const shared = words.filter((word) => matchesText(word.slice(0, 6), item.texto, item.descricao, group?.texto));
    return { item, shared: shared.length };
  });
  const [best] = ranked.sort((one, other) => other.shared - one.shared);
  return best?.shared ? best.item : undefined;
}

const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toLocaleDateString('sv'); // written YYYY-MM-DD

const recognisable: { pattern: RegExp; entity: string; read(words: string): string }[] = [
  { pattern: /\bhoje\b/i, entity: ENTITIES.DATE, read: () => inDays(0) },
  { pattern: /\bamanhã/i, entity: ENTITIES.DATE, read: () => inDays(1) },
  { pattern: /\d+(,\d\d)?(?= rea(l|is))/i, entity: ENTITIES.VALUE, read: (words) => words.replace(',', '.') },
  { pattern: /\bpara \p{L}+/iu, entity: ENTITIES.CUSTOM, read: () => ENTITIES.DESTINATION },
];

const findEntities = (input: string): Entity[] =>
  recognisable.flatMap(({ pattern, entity, read }) => {
    const found = pattern.exec(input);
    return found ? { entity, value: read(found[0]), location: [found.index, found.index + found[0].length] } : [];
  });

async function understand({ body: { input }, customer }: { body: Question; customer: Customer }) {
  return { response: { data: { output: { item: findItem(await menuOf(customer), input) }, entities: findEntities(input) } } };
}

export const answers = [
  answer(findMenu, async ({ customer }) => ({ menuTransacional: { listaDeItensDoMenu: await menuOf(customer) } })),
  answer(askIvro, understand),
  answer(askWex, understand),
];

export const pilots = ['FLUXO_MELHORIA_BUSCA', 'ASSISTENTE_VIRTUAL'];
