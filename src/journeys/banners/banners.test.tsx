/*
 * Renders two banners one after the other that share an id but not a picture address, and expects
 * each to show its own picture.
 */
import { cleanup, render, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { installShell } from '@/core/shell';
import { BannerRow } from './BannerRow';

test("a banner doesn't get the stored picture of another screen's banner with the same id", async () => {
  // The address itself is the picture's content, so the encoded `src` tells which address was
  // loaded.
  const fetch = async (address: string) => new Response(new Blob([address], { type: 'image/png' }));
  installShell({ fetch: fetch as typeof globalThis.fetch });
  for (const imagem of ['https://a/casa', 'https://a/pix']) {
    const banner = { id: '1', link: '', imagem, textoAlternativo: 'Oferta' };
    render(<BannerRow banners={[banner]} navigation={{} as Navigation} onPress={() => {}} />);
    await waitFor(() => expect(document.querySelector('img')?.src).toContain(btoa(imagem)));
    // Gives the first picture time to be stored before the second banner looks for its own.
    await new Promise((stored) => setTimeout(stored, 20));
    cleanup();
  }
});
