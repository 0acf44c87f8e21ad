/*
 * Checks how a receipt's text is read for the screen and how it becomes a file. The first tests
 * call the functions of `receipt` with short texts, while the later ones run `fetchReceiptFile`
 * with a sandbox bank. Where a file is expected, a login comes first, and the file is read back to
 * compare its text.
 */
import { expect, it, vi } from 'vitest';
import { readPdf, startSandbox } from '@/sandbox';
import { fetchReceiptFile, type ReceiptTypeFile } from './fetchReceiptFile';
import { readReceipt, receiptBlocks, withLineBreaks } from './receipt';
import { issueReceipt } from './sandbox';

it('breaks the lines of a receipt only once', () => {
  expect(withLineBreaks('A/nB/n/nC')).toBe('A\nB\n\nC');
  // A real line break shows that the text is converted already, so the "/n" in "/notas" stays.
  expect(withLineBreaks('A\nwww.kovara.example/notas')).toBe('A\nwww.kovara.example/notas');
});

it('shows what the codes in a receipt mean', () => {
  // The second "Nome" repeats a label and so starts a new group. "10:20" has no space after its
  // colon and isn't a fact, nor is the framed "Atenção:", because frames are recognised first. The
  // payees' lines end their group, as they follow it directly and a rule comes next.
  const text =
    'KOVARA\nCOMPROVANTE\n-----\nValor: R$ 1,00\nHora:  09:41:20 \nNome: Ana\nNome: Rui\nAna, R$ 1,00\nRui, R$ 2,00\n---\nCliente: Eva\n\n10:20 em Brasília\n\n| Atenção: guarde isto.\n| Boa viagem.\n\nCódigo: 7';
  expect(receiptBlocks(text)).toEqual([
    { text: 'KOVARA\nCOMPROVANTE' },
    {
      facts: [
        { label: 'Valor', value: 'R$ 1,00' },
        { label: 'Hora', value: '09:41:20' },
        { label: 'Nome', value: 'Ana' },
      ],
    },
    { facts: [{ label: 'Nome', value: 'Rui' }] },
    { text: 'Ana, R$ 1,00\nRui, R$ 2,00', endsFacts: true },
    { facts: [{ label: 'Cliente', value: 'Eva' }] },
    { text: '10:20 em Brasília' },
    { text: 'Atenção: guarde isto.\nBoa viagem.', isFramed: true },
    { facts: [{ label: 'Código', value: '7' }] },
  ]);
});

// "Nome" counts as the payee only below "Quem recebe", so Rui stays. In the third row the heading
// goes along with its emptied group. The last row has no amount, since "Valor financiado" isn't
// exactly "Valor", and so "Para" isn't taken either.
it.each([
  [
    'COMPROVANTE\n---\nValor: R$ 1,00\n---\nQuem recebe\nNome: Ana\nBanco: Kovara\n---\nQuem paga\nNome: Rui',
    'R$ 1,00',
    'Ana',
    ['Quem recebe', 'Banco', 'Quem paga', 'Nome'],
  ],
  ['KOVARA\nCOMPROVANTE\nData: 15/05\nVALOR: R$ 2,00\nBeneficiário: Luz S.A.', 'R$ 2,00', 'Luz S.A.', ['Data']],
  ['COMPROVANTE\nValor: R$ 3,00\n---\nQuem recebe\nNome: Ana\n---\nData: 15/05', 'R$ 3,00', 'Ana', ['Data']],
  ['COMPROVANTE\nValor financiado: R$ 3,00\nPara: Ana', undefined, undefined, ['Valor financiado', 'Para']],
])('begins a receipt with its amount and payee, which the rest does not repeat: %j', (text, amount, payee, labels) => {
  const { blocks, ...head } = readReceipt(text);
  expect(head).toEqual({ title: 'COMPROVANTE', amount, payee });
  const left = blocks.flatMap((block) => ('facts' in block ? block.facts.map(({ label }) => label) : block.text));
  expect(left).toEqual(labels);
});

it('begins no receipt with a whole paragraph', () => {
  const text = 'O valor continua investido no plano, e você pode pedir outro resgate em 60 dias.';
  // A line of more than 60 characters is no title, so the text stays a block.
  expect(readReceipt(text)).toMatchObject({ title: undefined, blocks: [{ text }] });
});

it('creates files for receipts from their token or their text', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  // Brackets and backslashes have a meaning of their own in PDF strings, but must come out as
  // written.
  const { tokenPgr: token } = issueReceipt(bank, ['COMPROVANTE', 'Descrição: (café) 100% \\o/']);
  const open = async (wanted: Parameters<typeof fetchReceiptFile>[0]) => (await fetchReceiptFile(wanted)).replace(/\s/g, '');
  const texts = async (wanted: Parameters<typeof open>[0]) => (await readPdf(await open(wanted))).flat().join('|');
  expect(atob(await open({ type: 'png', token }))).toMatch(/^\x89PNG.*IEND/s);
  expect(await texts({ type: 'pdf', token })).toContain('|COMPROVANTE|Descrição|(café) 100% \\o/|');
  expect(await texts({ type: 'pdf', receipt: 'Parcela\r\nPix à vista' })).toContain('|Parcela|Pix à vista|');
});

it('keeps what people have written on its line, on the screen and in files', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const written = '50%0AValor: 1/nValor: 2\nValor: 3, out/nov';
  const { comprovante, tokenPgr: token } = issueReceipt(bank, [
    'COMPROVANTE',
    'Data: 15/05',
    `Mensagem: ${written}`,
    'Nome: Ana',
  ]);
  const receipt = withLineBreaks(comprovante);
  expect(receipt.split('\n')).toHaveLength(4);
  // The last receipt has lost its invisible characters. Its real line breaks still show where
  // lines end, so a written "/n" is recognised and gets them again.
  for (const wanted of [{ token }, { receipt }, { receipt: receipt.replaceAll('\u2060', '') }]) {
    const pages = await readPdf((await fetchReceiptFile({ type: 'pdf', ...wanted })).replace(/\s/g, ''));
    expect(pages.flat().join('|')).toContain('|Mensagem|50%0AValor: 1/nValor: 2 Valor: 3, out/nov|Nome|Ana|');
  }
});

it.each([
  [{ type: '../../outro' as ReceiptTypeFile, token: '1' }],
  [{ type: 'png' as const, token: '1\r\nX-Outro: 2' }],
  [{ type: 'png' as const, receipt: 'a\u0000b' }],
])('sends nothing for %j', async (wanted) => {
  startSandbox();
  // A rejection could also follow a request, so the spy shows that the checks come first.
  const sent = vi.spyOn(globalThis, 'fetch');
  await expect(fetchReceiptFile(wanted)).rejects.toThrow();
  expect(sent).not.toHaveBeenCalled();
});
