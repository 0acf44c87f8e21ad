import { needed } from '@/core/request';
import type { ServedAction } from '../quote/served/actions';
import { readTemplate, SUBMIT, type Template, type WireItem, type WireScreen } from '../quote/served/template';

// The format of the platform's last screens, and their conversion.

export interface WireSummary extends Pick<WireScreen, 'metadata'> {
  tela?: { titulo?: string; cabecalho?: { titulo?: string } };
  /** Sections with their rows. */
  itens?: WireItem[];
  /** A text with a link that runs `acao`. */
  rodape?: { tituloLinha1?: string; link: string; tituloLinha2?: string; acao?: ServedAction };
}

/** The summary before signing, which contains the price. The button that asks for the password is added here. */
export function adaptSummaryTemplate({ tela, itens, rodape, metadata }: WireSummary): Template {
  // Nobody signs without having read it.
  const told = needed(itens, 'A seguradora não enviou o resumo. Tente de novo em instantes.');
  const { screen, ...template } = readTemplate({ tela, itens: told, metadata });
  const terms = rodape && { before: rodape.tituloLinha1, link: rodape.link, after: rodape.tituloLinha2, action: rodape.acao };
  const buttons = [{ title: 'Contratar', kind: 'primary' as const, action: { tipo: SUBMIT } }];
  return { ...template, screen: { ...screen, footer: { buttons, terms } } };
}

export interface WireSuccess extends Pick<WireScreen, 'metadata'> {
  tela?: {
    titulo?: string;
    cabecalho?: { titulo?: string; subtitulo?: string };
    /** Either with an action like all others, or with its type and its address in `link`. */
    segundoBotao?: { titulo: string; acao?: ServedAction | string; link?: string };
    /** Closes the sale. */
    terceiroBotao?: { titulo: string };
  };
  informacao?: { titulo: string; descricao: string };
  items?: Pick<WireItem, 'titulo' | 'icone' | 'acao'>[];
}

/** With either a screen or references, the insurance has been bought. */
export function adaptSuccessTemplate({ tela, informacao, items = [], metadata }: WireSuccess): Template {
  needed(tela ?? metadata);
  const { segundoBotao: second, terceiroBotao: third, ...head } = tela ?? {};
  const action = typeof second?.acao === 'string' ? { tipo: second.acao, destino: second.link } : second?.acao;
  const botoes = [
    second && { titulo: second.titulo, acao: action },
    third && { titulo: third.titulo, acao: { tipo: 'closeModule' } },
  ].filter((button) => button !== undefined);
  return readTemplate({
    tela: { ...head, rodape: { botoes } },
    itens: [...(informacao ? [informacao] : []), ...items],
    metadata,
  });
}
