import { findLinks, type ServerText } from '../../shared/texts';

const SITE = 'www.rodudoz.com.br';

/** What the company says about personal data, and where it says more: "" when it names no address. */
export function disclaimerOf(texts: ServerText[]) {
  const told = texts.findLast(({ textoNomeCampo }) => textoNomeCampo === 'disclaimer_lgpd')?.textoDescricao ?? '';
  return {
    text: `${told}\n\nAo continuar, você será redirecionado para uma página do site "${SITE}"`,
    link: findLinks(told).at(-1) ?? '',
  };
}
