/*
 * Tests what `KovImage` draws and stores by rendering it over a fake `fetch`. The fake looks up
 * the address in `answers`, and `drawn` decodes the `src` of the rendered `img` elements, so a
 * test can tell the picture from its placeholder by a word. A test that needs another answer or
 * other shell modules has to set them before it renders.
 */
import { cleanup, render, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { installShell, type Shell } from '@/core/shell';
import { KovImage } from './KovImage';

const picture = (text: string, status = 200, type = 'image/png') =>
  new Response(new Blob([text], { type }), { status, headers: { 'Content-Type': type } });

/** The names of the visible pictures. In these tests a picture's content is its name. */
const drawn = () => [...document.querySelectorAll('img')].map((image) => atob(image.src.split(',')[1]));
/**
 * Storing goes on after the picture is drawn, because `loadPicture` doesn't wait for `keep`.
 * Without this pause, a check of the storage could run too early.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

/**
 * Holds functions instead of finished responses, because the body of a `Response` can be read once
 * and an address may be asked for again.
 */
const answers: Record<string, () => Response> = {};
const fetched = vi.fn(async (address: string) => answers[address]());
const start = (modules: Shell = {}) => installShell({ fetch: fetched as unknown as typeof fetch, ...modules });

beforeEach(() => {
  localStorage.clear();
  fetched.mockClear();
  start();
  answers['https://a/logo'] = () => picture('logo');
});
afterEach(cleanup);

const logo = { uri: 'https://a/logo' };

describe('KovImage', () => {
  it('stores an image under its name, and downloads one without a name every time', async () => {
    // The first round downloads and stores, the second reads the stored copy, and the two without
    // a name download again: 1 + 0 + 1 + 1 = 3.
    for (const cacheKey of ['logo', 'logo', undefined, undefined]) {
      render(<KovImage source={logo} cacheKey={cacheKey} />);
      await waitFor(() => expect(drawn()).toEqual(['logo']));
      await settle();
      cleanup();
    }
    expect(fetched).toHaveBeenCalledTimes(3);
  });

  it.each([{ base64: '' }, { uri: '' }])('shows the placeholder for the empty source %o', async (source) => {
    render(<KovImage source={source} placeholder={{ base64: btoa('espera') }} />);
    await waitFor(() => expect(drawn()).toEqual(['espera']));
  });

  it('completes a short address on an iPhone', async () => {
    start({ KovRNPlatform: { OS: 'ios' }, KovRNUtils: { getCompleteURL: (uri, answer) => answer(`https://a${uri}`) } });
    render(<KovImage source={{ uri: '/logo' }} />);
    await waitFor(() => expect(drawn()).toEqual(['logo']));
  });

  it('downloads an image once for everyone who needs it at the same time', async () => {
    render([1, 2, 3].map((key) => <KovImage key={key} source={logo} />));
    await waitFor(() => expect(drawn()).toHaveLength(3));
    expect(fetched).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['a refusal with a picture', () => picture('recusado', 404), 'recusado', 0],
    ['a refusal with something else', () => picture('{}', 404, 'application/json'), 'espera', 1],
    ['a web page instead of the image', () => picture('<html>', 200, 'text/html'), 'espera', 1],
  ])('after %s shows what there is, and stores nothing', async (_, answer, shown, failures) => {
    answers['https://a/logo'] = answer;
    const onError = vi.fn();
    const image = <KovImage source={logo} cacheKey="logo" placeholder={{ base64: btoa('espera') }} onError={onError} />;
    render(image);
    // The placeholder carries its own data, so it is there without waiting for a download.
    expect(drawn()).toEqual(['espera']);
    await waitFor(() => expect([drawn(), onError.mock.calls.length]).toEqual([[shown], failures]));
    expect(localStorage).toHaveLength(0);
  });

  it("doesn't store what the phone can't read as an image", async () => {
    // The rejection stops `keep` before it calls `put`. The picture is drawn anyway, because
    // `loadPicture` has already returned it.
    start({ KovRNUtils: { isImageValid: () => Promise.reject(new Error('no image')) } });
    render(<KovImage source={logo} cacheKey="logo" />);
    await waitFor(() => expect(drawn()).toEqual(['logo']));
    await settle();
    expect(localStorage).toHaveLength(0);
  });

  it("a late placeholder can't replace the image", async () => {
    answers['https://a/espera'] = () => picture('espera');
    render(<KovImage accessibilityLabel="Logo" source={logo} placeholder={{ uri: 'https://a/espera' }} />);
    await waitFor(() => expect(drawn()).toEqual(['logo']));
    // Gives the placeholder's answer time to arrive after the picture's.
    await settle();
    expect(drawn()).toEqual(['logo']);
    expect(screen.getAllByLabelText('Logo')).toHaveLength(1);
  });
});
