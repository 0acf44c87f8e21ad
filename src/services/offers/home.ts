import { type NavigationRecord, NavigationTypes } from '@/core/navigation';
import { journeyRecord } from '@/core/records';
import { ofCustomer } from '../shared/journeys';
import type { ShopHome, Shortcut } from './operations';

export interface Header {
  title?: string;
  description?: string;
  /** Opens the full list of the section. */
  all?: NavigationRecord;
}

/** The bank's current title for a section. Empty if the bank doesn't mention the section. */
export function headerOf({ listaCategoria = [] }: ShopHome, id: number): Header {
  const category = listaCategoria.find(({ codigoIdentificadorCategoria }) => codigoIdentificadorCategoria === id);
  if (!category) return {};
  const { textoTituloCategoria: title, textoDescricaoCategoria: description, jsonParametroNavegacaoHeader: place } = category;
  if (place?.textoTipoNavegacaoHeader !== 'OSTREL') return { title, description };
  const { textoNomeParceiroHeader, textoNomeServicoHeader, textoPontoEntradaHeader } = place.jsonParametroTelaHeader;
  const journey = {
    partnerName: textoNomeParceiroHeader,
    serviceName: textoNomeServicoHeader,
    entryPoint: textoPontoEntradaHeader,
    requestParams: {},
  };
  return { title, description, all: ofCustomer(journeyRecord(journey)) };
}

/** Shortcuts open a screen of the app or something else, usually a journey run by the server. */
export function placeOfShortcut({ jsonParametroNavegacaoAgil, ...shortcut }: Shortcut): NavigationRecord {
  const { textoTipoNavegacaoAgil, textoRotaAgil, textoDestinoAgil, textoPackageDestinoAgil } = jsonParametroNavegacaoAgil;
  // The bank may only name the screen or the journey, without saying which of the two it is.
  if (textoTipoNavegacaoAgil === 'REACT' || (!textoRotaAgil && textoDestinoAgil)) {
    return ofCustomer({ type: NavigationTypes.SCREEN, target: textoDestinoAgil, targetBundle: textoPackageDestinoAgil });
  }
  const { jsonParametroTelaAgil = shortcut.jsonParametroTelaAgil ?? {} } = jsonParametroNavegacaoAgil;
  const { textoNomeParceiroAgil, textoNomeServicoAgil, textoPontoEntradaAgil } = jsonParametroTelaAgil;
  const journey = journeyRecord({
    partnerName: textoNomeParceiroAgil,
    serviceName: textoNomeServicoAgil,
    entryPoint: textoPontoEntradaAgil,
    requestParams: {},
  });
  return ofCustomer({ ...journey, type: textoRotaAgil || journey.type });
}
