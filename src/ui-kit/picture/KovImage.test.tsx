import { cleanup, render, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { installShell, type Shell } from '@/core/shell';
import { KovImage } from './KovImage';

const picture = (text: string, status = 200, type = 'image/png') =>
  new Response(new Blob([text], { type }), { status, headers: { 'Content-Type': type } });

/** The names of the visible pictures. In these tests a picture's content is its name. */
const drawn = () => [...document.querySelectorAll('img')].map((image) => atob(image.src.split(',')[1]));
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

const answers: Record<string, () => Response> = {};
const fetched = vi.fn(async (address: string) => answers[address]());
const start = (modules: Omit<Shell, 'fetch'> = {}) => installShell({ fetch: fetched as unknown as typeof fetch, ...modules });

beforeEach(() => {
  localStorage.clear();
  fetched.mockClear();
  start();
  answers['https://a/logo'] = () => picture('logo');
});
afterEach(cleanup);

const logo = { uri: 'https://a/logo' };

describe('KovImage', () => {
  it('keeps a picture under its name, and downloads one without a name each time', async () => {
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

  it('has an iPhone complete a short address', async () => {
    start({ KovRNPlatform: { OS: 'ios' }, KovRNUtils: { getCompleteURL: (uri, answer) => answer(`https://a${uri}`) } });
    render(<KovImage source={{ uri: '/logo' }} />);
    await waitFor(() => expect(drawn()).toEqual(['logo']));
  });

  it('downloads once for all that want it at the same time', async () => {
    render([1, 2, 3].map((key) => <KovImage key={key} source={logo} />));
    await waitFor(() => expect(drawn()).toHaveLength(3));
    expect(fetched).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['a refusal with a picture', () => picture('recusado', 404), 'recusado', 0],
    ['a refusal with something else', () => picture('{}', 404, 'application/json'), 'espera', 1],
    ['a page in the place of the picture', () => picture('<html>', 200, 'text/html'), 'espera', 1],
  ])('shows after %s what there is, and keeps nothing', async (_, answer, shown, failures) => {
    answers['https://a/logo'] = answer;
    const onError = vi.fn();
    const image = <KovImage source={logo} cacheKey="logo" placeholder={{ base64: btoa('espera') }} onError={onError} />;
    render(image);
    expect(drawn()).toEqual(['espera']);
    await waitFor(() => expect([drawn(), onError.mock.calls.length]).toEqual([[shown], failures]));
    expect(localStorage).toHaveLength(0);
  });

  it("doesn't keep what the phone can't read as a picture", async () => {
    start({ KovRNUtils: { isImageValid: () => Promise.reject(new Error('no image')) } });
    render(<KovImage source={logo} cacheKey="logo" />);
    await waitFor(() => expect(drawn()).toEqual(['logo']));
    await settle();
    expect(localStorage).toHaveLength(0);
  });

  it('lets no late placeholder take the place of the picture', async () => {
    answers['https://a/espera'] = () => picture('espera');
    render(<KovImage accessibilityLabel="Logo" source={logo} placeholder={{ uri: 'https://a/espera' }} />);
    await waitFor(() => expect(drawn()).toEqual(['logo']));
    await settle();
    expect(drawn()).toEqual(['logo']);
    expect(screen.getAllByLabelText('Logo')).toHaveLength(1);
  });
});
