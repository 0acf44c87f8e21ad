import { renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { KovUser } from '@/core/user';
import { answerAnyone, refuse, startSandbox } from '@/sandbox';
import { ContextOffering, getFirstNewsTextByTitle, parsePublished, readRecord, useOffer } from '.';
import { findNews, findOffers, type Offer } from './operations';

const pix: Offer = { codigo: 'PIX', textoLabelContexto: 'Parcele seu Pix', uriActionOffer: 'tela/PixParcelado/entrada' };
const loaded = () => new Promise(ContextOffering.loadAccountContextOfferings);
const logIn = (idAccount: string) => KovUser.update({ mci: 1, accounts: [] } as any, { idAccount } as any);

beforeEach(() => KovUser.clear());

it('returns the first published text, or undefined', async () => {
  const texts: Record<string, object[]> = { aviso: [{ textoNoticia: 'Olá' }, { textoNoticia: 'Tchau' }] };
  startSandbox({ answers: [answerAnyone(findNews, ({ body }) => texts[body.titulo] ?? [])] });
  const read = (titulo: string) => getFirstNewsTextByTitle({ titulo, diretorio: 1, localizacao: 1 });
  expect([await read('aviso'), await read('outro')]).toEqual(['Olá', undefined]);
});

it.each([
  ['[{"menu":"Caixa d\'água"}]', [{ menu: "Caixa d'água" }]],
  ["[{'menu':'Perfil'}]", [{ menu: 'Perfil' }]],
  ['<p>Perfil</p>', []],
  ['null', []],
  [undefined, []],
])('parses the published %j', (text, value) => {
  expect(parsePublished(text, [])).toEqual(value);
});

it('leaves out what is null in a published text, so that defaults can take its place', () => {
  expect(parsePublished("{'title': null, 'items': [{'id': 1, 'text': null}]}", {})).toEqual({ items: [{ id: 1 }] });
  expect(parsePublished('manutenção', { items: [null] })).toEqual({ items: [null] });
});

it('finds the record in a message, as it is or as text', () => {
  const record = { a: "d'água" };
  expect([record, JSON.stringify(record), '7', '{', null].map((value) => readRecord(value))).toEqual([
    ...[record, record],
    ...[undefined, undefined, undefined],
  ]);
});

it('keeps offers only for the current account, and tells open screens', async () => {
  const { phone } = startSandbox({
    answers: [answerAnyone(findOffers, () => ({ ofertas: [pix], notificacoes: [{ id: 1 }] }))],
  });
  phone.KovRNRenderer.execute = vi.fn();
  logIn('a');
  const { result: shown } = renderHook(() => useOffer('PIX'));
  expect(await loaded()).toEqual({ notificacoes: [{ id: 1 }], dadosBCommerce: undefined });
  await waitFor(() => expect(shown.current).toEqual(pix));
  const offer = ContextOffering.getByCode(ContextOffering.serviceCodes.PIX);
  expect(offer).toEqual(pix);

  ContextOffering.onContextOfferingClick(offer, false);
  ContextOffering.onContextOfferingClick(undefined);
  expect(phone.KovRNRenderer.execute).not.toHaveBeenCalled();
  ContextOffering.onContextOfferingClick(offer);
  expect(phone.KovRNRenderer.execute).toHaveBeenCalledWith('tela/PixParcelado/entrada', undefined);
  expect(phone.reported.filter((event) => event.includes('OfertaContexto'))).toHaveLength(2);

  const late = loaded();
  logIn('b');
  expect(await late).toEqual({ notificacoes: [], dadosBCommerce: undefined });
  expect(ContextOffering.getByCode('PIX')).toBeUndefined();
});

it('forgets offers that the bank no longer makes, such as after an objection', async () => {
  const answered = [{ ofertas: [pix] }, {}];
  startSandbox({ answers: [answerAnyone(findOffers, () => answered.shift() ?? {})] });
  logIn('a');
  await loaded();
  expect(ContextOffering.getByCode('PIX')).toEqual(pix);
  await loaded();
  expect(ContextOffering.getByCode('PIX')).toBeUndefined();
});

it("has no offers if the server doesn't answer", async () => {
  startSandbox({
    answers: [
      answerAnyone(findOffers, () => {
        throw refuse(500, 'Fora do ar');
      }),
    ],
  });
  expect(await loaded()).toEqual({ notificacoes: [], dadosBCommerce: undefined });
});
