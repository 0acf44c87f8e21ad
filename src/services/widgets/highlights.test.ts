/*
 * Checks how a published banner becomes a card: its spoken position, the file name used for
 * analytics, and the place that it opens. Each case varies the destination in the same image and
 * looks only at the fields that matter to it.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { startSandbox } from '@/sandbox';
import { fileOf, highlightCard } from './highlights';

// `void` keeps the hook from returning the sandbox, since Vitest treats a returned function as
// cleanup.
beforeEach(() => void startSandbox());

describe('a highlight on the home', () => {
  const image = {
    textoEnderecoImagem: 'https://x.y/promo/banner.jpg?v=2',
    textoTituloImagem: '',
    textoDescricaoImagem: 'Semana da casa',
    jsonImagemDestino: { textoTipoImagemDestino: 'generic' },
  };

  test('reports its position among the others', () => {
    // Index 1 is read out as position 2. An extension in capitals isn't recognised, so "B.PNG"
    // gives an empty name.
    expect(highlightCard(5)(image, 1).spoken?.label).toBe('Destaque 2 de 5. Semana da casa');
    expect(['https://x.y/promo/banner.jpg?v=2', 'https://x.y/B.PNG'].map(fileOf)).toEqual(['banner.jpg', '']);
  });

  test.each([
    [{ textoTipoImagemDestino: 'vantagens' }, { entryPoint: 'widget', requestParams: {} }],
    [
      { textoTipoImagemDestino: 'vantagens', coupon: '7' },
      { entryPoint: 'cupon', requestParams: { codigoBeneficio: '7' } },
    ],
    [{ textoTipoImagemDestino: 'recargas' }, { serviceName: 'recarga-celular' }],
    [{ textoTipoImagemDestino: 'cashback' }, { serviceName: 'extrato-cashback' }],
  ])('with %o opens %o', (jsonImagemDestino, params) => {
    expect(highlightCard(1)({ ...image, jsonImagemDestino }, 0).target).toMatchObject({ params, loginRequired: true });
  });

  test('opens the published link after the login', () => {
    // The link itself says that no login is needed, but the resulting target must require one
    // anyway.
    const link = '{"type": 1, "target": "Balance", "loginRequired": false}';
    const jsonImagemDestino = { textoTipoImagemDestino: 'generic', jsonParametroNavegacaoImagemDestino: link };
    expect(highlightCard(1)({ ...image, jsonImagemDestino }, 0).target).toMatchObject({ target: 'Balance', loginRequired: true });
  });

  test.each([
    ['an unknown kind', { textoTipoImagemDestino: 'jogos' }],
    ['an unencrypted address', { textoTipoImagemDestino: 'generic', jsonParametroNavegacaoImagemDestino: 'http://x.y' }],
  ])('does nothing with %s', (_, jsonImagemDestino) => {
    // Without a target, the card has nowhere to lead.
    expect(highlightCard(1)({ ...image, jsonImagemDestino }, 0).target).toBeUndefined();
  });
});
