/*
 * Checks how files, links and texts are cleaned before they reach the phone, and which errors
 * customers then see. Each test replaces the native side, either with fake modules through
 * `installShell` or with a spy on `Linking.openURL`, then compares what arrives there with the
 * expected values. Nothing is really shared, saved or opened.
 */
import { Linking, Platform } from 'react-native';
import { afterEach, expect, it, onTestFinished, vi } from 'vitest';
import { installShell } from '@/core/shell';
import { KovClipboard, KovFileSystem, KovLinking, KovShare, safeFileName } from '.';

// Without this, the spy on `Linking.openURL` would outlive its row of the table, and the next row
// would count its calls too.
afterEach(() => vi.restoreAllMocks());

// The limit of 100 characters includes the extension: ".pdf" takes 4, so 96 of the 200 letters
// stay. A name that is only an extension gets "arquivo" as its stem.
it.each([
  ['Extrato conta - 052024.xlsx', 'Extrato conta - 052024.xlsx'],
  ['../../databases/kov.db', '-..-databases-kov.db'],
  ['Extrato 05/2024.pdf', 'Extrato 05-2024.pdf'],
  ['.pdf', 'arquivo.pdf'],
  ['a\u0000\nb.png', 'ab.png'],
  [`${'ç'.repeat(200)}.pdf`, `${'ç'.repeat(96)}.pdf`],
])('%j is saved as %j', (name, safe) => {
  expect(safeFileName(name)).toBe(safe);
});

it('passes cleaned files to the phone, and refuses empty ones', async () => {
  const shareFile = vi.fn(async () => {});
  const save = vi.fn(async () => {});
  installShell({ KovRNFiles: { shareFile, save, readImage: async () => 'AAEC\nAwQF\n' } });
  const file = { base64Content: 'data:image/png;base64,AAEC\r\nAwQF\n', fileName: 'a/b.png', mimetype: 'image/png' };

  // Taken out of its object on purpose: the function must work without `this`.
  const { shareBase64Image } = KovShare;
  await shareBase64Image(file);
  expect(shareFile).toHaveBeenCalledWith({ base64Content: 'AAECAwQF', fileName: 'a-b.png', mimetype: 'image/png' });
  await KovFileSystem.writeBase64ToDocuments(file);
  expect(save).toHaveBeenCalledWith({ base64Content: 'AAECAwQF', fileName: 'a-b.png' });

  expect(await KovFileSystem.getImageStoreBase64ForTag('rct-image-store://1')).toBe('AAECAwQF');

  // The content is checked before the phone is called, so the count below stays at 1 from the
  // first share.
  await expect(shareBase64Image({ ...file, base64Content: '' })).rejects.toThrow('vazio');
  expect(shareFile).toHaveBeenCalledTimes(1);
});

// Phone numbers keep only their digits and a leading plus, and one without digits is refused. An
// `undefined` in the second column means that the address must be rejected.
it.each([
  ['https://kovara.example/a?b=1', 'https://kovara.example/a?b=1'],
  ['tel://+55 (61) 4004-0001', 'tel:+556140040001'],
  ['tel:*21*61999998888#', 'tel:2161999998888'],
  ['whatsapp://send?phone=556140040001', 'https://api.whatsapp.com/send?phone=556140040001'],
  ['carteira://pagar?id=1', 'carteira://pagar?id=1'],
  ['javascript:alert(1)', undefined],
  [' java\nscript:alert(1)', undefined],
  ['file:///data/kov.db', undefined],
  ['intent://x#Intent;end', undefined],
  ['tel://', undefined],
  ['kovara.example', undefined],
])('%j opens %j', async (url, opened) => {
  const open = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined as never);
  const result = KovLinking.openURL(url);
  await (opened ? result : expect(result).rejects.toThrow());
  // A refused address must not reach the phone at all, so the list of calls has to be empty.
  expect(open.mock.calls).toEqual(opened ? [[opened]] : []);
});

it("tells customers in their language what the phone couldn't do", async () => {
  const refuse = () => Promise.reject(new Error('No Activity found to handle Intent'));
  vi.spyOn(Linking, 'openURL').mockImplementation(refuse);
  // The message repeats the number with its spaces, as the customer would read it, not the digits
  // that are dialled.
  await expect(KovLinking.openURL('tel:0800 729 0722')).rejects.toThrow('Ligue de outro para 0800 729 0722');
  await expect(KovLinking.openURL('mailto:a@kovara.example')).rejects.toThrow('Nenhum aplicativo');
  installShell({ KovRNFiles: { shareFile: refuse, save: refuse, shareText: refuse } });
  const file = { base64Content: 'AAEC', fileName: 'a.png', mimetype: 'image/png' };
  await expect(KovShare.shareBase64(file)).rejects.toThrow('compartilhar');
  await expect(KovShare.shareUrl({ message: 'a' })).rejects.toThrow('compartilhar');
  await expect(KovFileSystem.writeBase64ToDocuments(file)).rejects.toThrow('espaço');
});

it('iPhones report a call that the customer has cancelled as a failure, which is none', async () => {
  const { OS } = Platform;
  // `restoreAllMocks` doesn't undo a plain assignment, so the platform is put back here, even if
  // the test fails.
  onTestFinished(() => void Object.assign(Platform, { OS }));
  Object.assign(Platform, { OS: 'ios' });
  vi.spyOn(Linking, 'openURL').mockRejectedValue(new Error('Unable to open URL'));
  // Needs no `expect`: a rejection would fail the test.
  await KovLinking.openURL('tel:0800 729 0722');
});

it("doesn't copy an empty text to the clipboard", () => {
  const setString = vi.fn();
  installShell({ KovRNClipboard: { setString } });
  KovClipboard.setString('');
  KovClipboard.setString('00020126');
  expect(setString.mock.calls).toEqual([['00020126']]);
});
