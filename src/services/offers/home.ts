import { type NavigationRecord, NavigationTypes } from '@/core/navigation';
import { journeyRecord } from '@/core/records';
import type { CardEntry } from '@/journeys/entries';
import { ofCustomer } from '../shared/journeys';
import type { ShopCategory, ShopHome, Shortcut } from './operations';

export interface Header {
  title?: string;
  description?: string;
  seeAll?: CardEntry;
}

/** What the bank calls a section now, and where all of it is. A section that it doesn't name keeps its own header. */
export function headerOf({ listaCategoria = [] }: ShopHome, id: number, own: Header): Header {
  const category = listaCategoria.find(({ codigoIdentificadorCategoria }) => codigoIdentificadorCategoria === id);
  if (!category) return own;
  return {
    title: category.textoTituloCategoria,
    description: category.textoDescricaoCategoria,
    seeAll: seeAllOf(category),
  };
}

function seeAllOf({ codigoIdentificadorCategoria, jsonParametroNavegacaoHeader = {} }: ShopCategory): CardEntry | undefined {
  const { textoTipoNavegacaoHeader, jsonParametroTelaHeader = {} } = jsonParametroNavegacaoHeader;
  if (textoTipoNavegacaoHeader !== 'OSTREL') return undefined;
  const { textoNomeParceiroHeader, textoNomeServicoHeader, textoPontoEntradaHeader } = jsonParametroTelaHeader;
  return {
    id: `all of ${codigoIdentificadorCategoria}`,
    label: 'Ver tudo',
    target: ofCustomer(
      journeyRecord({
        partnerName: textoNomeParceiroHeader,
        serviceName: textoNomeServicoHeader,
        entryPoint: textoPontoEntradaHeader,
        requestParams: {},
      }),
    ),
  };
}

/** A shortcut leads to a screen of the application or, by the name of its road, to something else: mostly a journey. */
export function placeOfShortcut({ jsonParametroNavegacaoAgil = {}, jsonParametroTelaAgil = {} }: Shortcut): NavigationRecord {
  const { textoTipoNavegacaoAgil, textoRotaAgil = '', textoDestinoAgil, textoPackageDestinoAgil } = jsonParametroNavegacaoAgil;
  if (textoTipoNavegacaoAgil === 'REACT') {
    return ofCustomer({ type: NavigationTypes.SCREEN, target: textoDestinoAgil, targetBundle: textoPackageDestinoAgil });
  }
  const { textoNomeParceiroAgil, textoNomeServicoAgil, textoPontoEntradaAgil } = jsonParametroTelaAgil;
  return ofCustomer({
    type: textoRotaAgil,
    params: {
      partnerName: textoNomeParceiroAgil,
      serviceName: textoNomeServicoAgil,
      entryPoint: textoPontoEntradaAgil,
      requestParams: {},
    },
  });
}
