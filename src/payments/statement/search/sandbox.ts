/*
 * Answers the advanced search from the account's own entries. An entry must lie in the period and
 * match the amount and every word that was given.
 */
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { Money, withoutAccents } from '@/core/text';
import { ANY, answer, dayText, type Entry } from '@/sandbox';
import { wireEntry } from '../record/sandbox';
import { fetchAdvancedSearch } from './operations';

/**
 * `abrangencia` is a position in this list, so 1 means 3 months and 2 means 6.
 */
const MONTHS = [0, 3, 6, 12, 24];
const MAXIMUM_LIST_SIZE = 50;
const [TODAY, YESTERDAY] = ['hoje', 'ontem'];

const fold = (text: string) => withoutAccents(text).toLowerCase();

/**
 * `word` must already be folded, as only the entry's text is folded here.
 */
function holds({ description, counterpart = '', date, amount }: Entry, word: string, now: Date) {
  if (word === TODAY || word === YESTERDAY) return DateUtil.isSameDate(date, DateUtil.addDays(now, word === TODAY ? 0 : -1));
  // Whole numbers also find amounts in reais: "150" matches 15000 cents, credit or debit.
  // Otherwise they may still match the text or the date.
  if (/^\d+$/.test(word) && Number(word) * 100 === Math.abs(amount)) return true;
  return fold(`${description} ${counterpart} ${dayText(date)}`).includes(word);
}

export const answers = [
  answer(
    fetchAdvancedSearch,
    ({ body: { abrangencia, termo1, termo2, termo3, termo4, termoValor }, bank, account }) => {
      const now = bank.clock.now();
      const since = shift(now, -MONTHS[abrangencia], 'M');
      const words = [termo1, termo2, termo3, termo4].filter(Boolean).map(fold);
      const matches = (entry: Entry) =>
        entry.date >= since &&
        (!termoValor || Money.cents(termoValor) === Math.abs(entry.amount)) &&
        words.every((word) => holds(entry, word, now));
      // Without any term, `every` would be true for each entry and return the whole period.
      const found = words.length > 0 || termoValor ? account.entries.filter(matches) : [];
      // The count is taken before the cut, which lets the screen notice that entries were left
      // out.
      return {
        metadados: { qtdRegistrosLocalizados: found.length },
        lancamentos: found.slice(-MAXIMUM_LIST_SIZE).map((entry) => wireEntry(entry, now)),
      };
    },
    { fields: { abrangencia: ANY, termo1: ANY, termo2: ANY, termo3: ANY, termo4: ANY, termoValor: ANY } },
  ),
];
