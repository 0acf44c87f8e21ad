/*
 * Plays the bank's side of the menu and of the assistant. Both answers start from the same
 * `sampleMenu` for the customer and the account of the session, so the assistant can't name an
 * entry that this menu lacks. For a question, `understand` looks up one menu item and, separately,
 * picks out dates, amounts and recipients by pattern.
 */
import { foldText } from '@/design-system/search/matchesText';
import { ANY, answer, type CustomerVisit, sampleMenu } from '@/sandbox';
import { type AssistantQuestion, askIvro, askWex, type Entity, findMenu } from './operations';
import { leavesOf, type MenuItem } from './tree/MenuItem';
import { suggestionsFrom } from './tree/suggest';
import { ENTITIES } from './voice/entities';

/** Finds the group with this name, or else the entry that the customer probably means. */
function findItem(menu: MenuItem[], input: string): MenuItem | undefined {
  const named = menu.find(({ texto }) => foldText(texto) === foldText(input));
  const entries = menu.flatMap((group) =>
    leavesOf([group]).map((item) => ({ label: item.texto ?? '', description: item.descricao, group: group.texto, item })),
  );
  // A group's full name wins over any entry. Without a suggestion the result is undefined, which
  // the app reads as no match.
  return named ?? suggestionsFrom(entries)(input)[0]?.item;
}

const inDays = (now: Date, days: number) => new Date(now.getTime() + days * 86_400_000).toLocaleDateString('sv'); // this locale writes YYYY-MM-DD

/**
 * The patterns have no `g` flag, so `exec` starts from the beginning on every call. `amanhã` has
 * no closing `\b`, because `ã` doesn't count as a word character there and the boundary would fail
 * before a space.
 */
const recognisable: { pattern: RegExp; entity: string; read(words: string, now: Date): string }[] = [
  { pattern: /\bhoje\b/i, entity: ENTITIES.DATE, read: (_, now) => inDays(now, 0) },
  { pattern: /\bamanhã/i, entity: ENTITIES.DATE, read: (_, now) => inDays(now, 1) },
  { pattern: /\d+(,\d\d)?(?= rea(l|is))/i, entity: ENTITIES.VALUE, read: (words) => words.replace(',', '.') },
  { pattern: /\bpara \p{L}+/iu, entity: ENTITIES.CUSTOM, read: () => ENTITIES.DESTINATION },
];

const findEntities = (input: string, now: Date): Entity[] =>
  recognisable.flatMap(({ pattern, entity, read }) => {
    const found = pattern.exec(input);
    // The end is exclusive: 'pagar 25,90 reais' gives the value '25.90' at [6, 11], without the
    // currency.
    return found ? { entity, value: read(found[0], now), location: [found.index, found.index + found[0].length] } : [];
  });

async function understand({ body: { input }, bank, customer, session }: CustomerVisit<AssistantQuestion>) {
  const menu = await sampleMenu(customer, session.account);
  return {
    response: {
      data: { output: { item: findItem(menu, input) }, entities: findEntities(input, bank.clock.now()) },
    },
  };
}

const asked = { fields: { input: ANY, ivroCorpusPiloto: ANY, ivroCorpusPilotoRestrito: ANY } };

export const answers = [
  answer(findMenu, async ({ customer, session }) => ({
    menuTransacional: { listaDeItensDoMenu: await sampleMenu(customer, session.account) },
  })),
  answer(askIvro, understand, asked),
  answer(askWex, understand, asked),
];

export const pilots = ['FLUXO_MELHORIA_BUSCA', 'ASSISTENTE_VIRTUAL'];
