/*
 * Checks when Image downloads, reuses or directly draws a picture. A fake `fetch` goes in through
 * installShell, so requests can be counted while Image and SourceController run their own code.
 * The draws depend on each other: each takes up where the earlier ones left the list of answers
 * and the kept pictures.
 */
import { act, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { installShell } from '@/core/shell';
import { KovUser } from '@/core/user';
import { SourceController } from '../../pictures';
import { Image } from './Image';

const png = () => new Response(new Blob(['\x89PNG'], { type: 'image/png' }));

/**
 * Draws the same address twice, as a list with two offers of one shop does. Returns the number of visible pictures after the
 * download.
 */
async function draw(uri: string) {
  // Both images mount in one render, so both want the address before a download could end.
  const { unmount } = render(
    <>
      <Image accessibilityLabel="Loja" source={{ uri }} />
      <Image accessibilityLabel="Loja" source={{ uri }} />
    </>,
  );
  // A kept picture has no ongoing download, hence the `?.`. The catch lets the offline answer
  // pass, as the count afterwards is what matters.
  await act(async () => {
    await SourceController.getOngoingFetch(uri)?.catch(() => {});
  });
  const seen = screen.getAllByLabelText('Loja').filter((each) => each.querySelector('img')).length;
  // Otherwise the next draw would count these images too. A mounted image also doesn't try again
  // after a failure, because its effect depends only on address and uri.
  unmount();
  return seen;
}

it('downloads an image once for everyone who shows it, and again only after a failure or for the next customer', async () => {
  const answers = [
    () => Promise.reject(new Error('offline')),
    async () => new Response('<p>404</p>', { status: 404 }),
    async () => png(),
    async () => png(),
  ];
  // Hands out the answers in order. A fifth request would find the list empty and throw.
  const fetched = vi.fn(() => (answers.shift() as () => Promise<Response>)());
  installShell({ fetch: fetched });
  const address = 'https://fotos.kov/loja.png';
  KovUser.currentClient = { idClient: '1', mci: '1', accounts: [] };

  expect([await draw(address), await draw(address), await draw(address), await draw(address)]).toEqual([0, 0, 2, 2]);
  // The first three draws use up the rejection, the 404 and one PNG. The fourth draws the kept
  // picture without a request.
  expect(fetched).toHaveBeenCalledTimes(3);
  KovUser.clear();
  // The kept pictures went with the customer, so this draw takes the last answer.
  expect(await draw(address)).toBe(2);
  expect(fetched).toHaveBeenCalledTimes(4);
});

it('immediately draws images that are already on the phone', () => {
  // Covers inline data, a local file and sources with nothing to draw. The inline data is expected
  // back with a PNG header and without its line break. Nothing is awaited, so the pictures must be
  // there on the first render.
  const sources = [{ base64: 'data:image/jpeg;base64,AA\nEC' }, { uri: 'file:///foto.png' }, { uri: '' }, {}];
  render(sources.map((source, index) => <Image key={index} accessibilityLabel="Foto" source={source} />));
  const drawn = screen.getAllByLabelText('Foto').map((each) => each.querySelector('img')?.getAttribute('src'));
  expect(drawn).toEqual(['data:image/png;base64,AAEC', 'file:///foto.png', undefined, undefined]);
});
