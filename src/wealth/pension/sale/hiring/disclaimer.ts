import { findLinks, type ServerText } from '../../shared/texts';

const SITE = 'www.rodudoz.com.br';

/** The pension company's text about personal data, and a link to more information, or "" if there is none. */
export function disclaimerOf(texts: ServerText[]) {
  const told = texts.findLast(({ textoNomeCampo }) => textoNomeCampo === 'disclaimer_lgpd')?.textoDescricao ?? '';
  return {
    text: `${told}\n\nAo continuar, você será redirecionado para uma página do site "${SITE}"`,
    link: findLinks(told).at(-1) ?? '',
  };
}
