/*
 * Shows that in production the entry is hidden, openServedBundle rejects, and the screen has a
 * notice in place of its form.
 */
import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { environment } from '@/core/bundles';
import { startSandbox } from '@/sandbox';
import { developerEntry } from './entries';
import LocalBundleConfig from './LocalBundleConfig';
import { openServedBundle } from './openServedBundle';

test("in production, developer tools can't be opened and have no effect", async () => {
  const { phone } = startSandbox();
  // The build isn't a release and a local server is set, so the environment alone has to shut the
  // tools.
  phone.KovRNSettings.getEnvironmentData = async () =>
    '{"environment": "Producao", "isReleaseBuild": false, "localServer": "localhost:8081"}';
  phone.fetch = vi.fn(async () => new Response('{"name": "my-bundle", "version": "0.1.0"}'));
  await environment();

  expect(developerEntry.visibleWhen?.()).toBe(false);
  await expect(openServedBundle('localhost:8081', {})).rejects.toThrow('produção');
  // The rejection has to come before the developer's server is asked for anything.
  expect(phone.fetch).not.toHaveBeenCalled();

  render(<LocalBundleConfig route={{ name: 'LocalBundleConfig', params: {} }} navigation={{} as any} />);
  screen.getByText('Disponível só em versões de desenvolvimento');
  expect(screen.queryByText('ABRIR BUNDLE')).toBeNull();
});
