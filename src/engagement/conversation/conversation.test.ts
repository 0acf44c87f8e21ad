/*
 * Checks the parts of the chat that work without a screen: merging messages and marks, text
 * conversion, days and file names. Most tests call pure functions with fixed times passed in; the
 * one about a slow clock uses a real store and the current time.
 */
import { expect, test } from 'vitest';
import { conversationState } from './conversation';
import { formatTimestamp, getDateFormatted, getDayOfWeek } from './days';
import { checkFiles, pickedFile } from './files';
import { ownMessage, type ShownMessage } from './message';
import { advance, merge } from './messages';
import { convertEmoji, formatText, markupOf } from './text';

/**
 * The text defaults to the id, so a test only spells out what matters to it.
 */
const said = (id: string, time: number, more?: Partial<ShownMessage>): ShownMessage => ({
  id,
  time,
  from: 'bank',
  text: id,
  ...more,
});
/**
 * Joins the ids in list order, newest first, so "sdcba" reads from the bottom of the screen to the
 * top.
 */
const ids = (messages: ShownMessage[]) => messages.map(({ id }) => id).join('');

test('duplicate and late messages appear once and in the right place, and the survey stays below them', () => {
  // "c" and "d" both have time 3, and "d" comes first because it arrived later. "s" has time 2 but
  // stays in front of them all.
  const first = merge([], [said('c', 3), said('s', 2, { staysLast: true }), said('a', 1)]);
  expect(ids(merge(first, [said('b', 2), said('c', 3), said('d', 3), said('b', 2)]))).toBe('sdcba');
});

test('a mark never goes backwards, but a confirmation replaces a failure', () => {
  // "fail" ranks just above the empty mark and below "sent", so it can only replace a message that
  // is still being sent.
  const failed = advance([said('a', 1, { mark: '' })], 'a', 'fail');
  const read = advance(failed, 'a', 'read');
  // Three late arrivals are tried on a read message: "received", "fail" and a second copy marked
  // "sent". None of them changes it.
  const late = merge(advance(advance(read, 'a', 'received'), 'a', 'fail'), [said('a', 1, { mark: 'sent' })]);
  expect([failed, read, late].map(([{ mark }]) => mark)).toEqual(['fail', 'read', 'read']);
});

test("the customer's own message is at the bottom even if the phone's clock is slow", () => {
  // The known message is ten minutes ahead of the phone. `add` raises the new one to the same
  // time, and the later arrival wins the tie.
  const state = conversationState({ messages: [said('a', Date.now() + 600_000)] });
  state.add(ownMessage({ text: 'mine' }));
  expect(state.getState().messages.map(({ text }) => text)).toEqual(['mine', 'a']);
});

// Only the hexadecimal forms are converted; decimal references and loose ampersands stay as they
// are. The last code is beyond the highest Unicode code point, so it's kept as text.
test.each([
  ['&#x1F600; [e-1F600] caf\\u00e9', '😀 😀 café'],
  ['&#128512; P&D & cia', '&#128512; P&D & cia'],
  ['[e-FFFFFFF]', '[e-FFFFFFF]'],
])('the codes of %s', (text, shown) => expect(convertEmoji(text)).toBe(shown));

// The full stop after an address stays outside the link, and an existing link isn't wrapped again.
// What the customer types is escaped, so it appears literally.
test.each<[ShownMessage['from'], string, string]>([
  ['bank', 'Veja www.kovara.com.br.', 'Veja <a href="https://www.kovara.com.br">www.kovara.com.br</a>.'],
  ['bank', "<a href='https://a.br'>https://a.br</a>", "<a href='https://a.br'>https://a.br</a>"],
  ['customer', '<b>1 &lt; 2', '&lt;b>1 &amp;lt; 2'],
])('the markup of a text from the %s: %s', (from, text, markup) => expect(markupOf(said('a', 1, { from, text }))).toBe(markup));

test('a preview is a single line without markup', () => {
  // Line breaks become spaces, and a tag that is cut off at the end is dropped.
  expect(formatText('<b>Olá</b><br>P&amp;D\n&#x263A; <a href="x')).toBe('Olá P&D ☺');
  expect(formatText('<p>Leve:</p><ul><li>RG</li><li>CPF</li></ul>')).toBe('Leve: RG CPF');
});

test('days and times', () => {
  // Months count from zero, so 2 is March.
  const at = (day: number, hour = 12) => new Date(2026, 2, day, hour, 5).getTime();
  const now = at(13);
  // 23:05 the evening before is "Ontem" although only 13 hours have passed. A weekday is used up
  // to seven days back, so 6 March still gets one and 5 March gets its date.
  const days = [at(13, 0), at(12, 23), at(10), at(6), at(5), 0].map((time) => getDayOfWeek(time, now));
  expect(days).toEqual(['Hoje', 'Ontem', 'Terça-feira', 'Sexta-feira', '5 de março de 2026', '']);
  expect([formatTimestamp(at(13, 8), now), formatTimestamp(at(12, 23), now)]).toEqual(['08:05', '12/03/2026']);
  expect(getDateFormatted(at(5))).toBe('05 de março de 2026 às 12:05');
});

test('files get names and are told apart', () => {
  // Without padding there are 6 characters, and 6 × 3 / 4 = 4.5 is rounded down to 4 bytes.
  expect(pickedFile('/9j/AA==', 'image/jpeg', 17)).toMatchObject({ name: 'JPG_17.jpg', fileBase64: '/9j/AA==', length: 4 });
  // Only the last dot separates the extension, so "relatorio.final" remains as the name.
  expect(checkFiles({ name: 'relatorio.final.docx', mimeType: 'application/msword' })).toMatchObject({
    isOtherFile: true,
    title: 'Arquivo DOCX',
    documentInfo: 'Arquivo relatorio.final salvo no seu dispositivo.',
  });
});
