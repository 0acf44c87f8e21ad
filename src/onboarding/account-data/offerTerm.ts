/*
 * Offers a term as a PDF, fetched with the customer's access.
 */
import type { Navigation } from '@/core/navigation';
import { showToast } from '@/design-system/components/overlay/showToast';
import { withToken } from '../guided/access';
import { offerPdf } from '../guided/offerPdf';
import { fetchTerm } from './operations';
import { TERMS } from './terms';

export const offerTerm = (name: string, navigation: Navigation) =>
  offerPdf({
    title: name,
    // `indexOf` starts at 0, so the first term is sent as 1. A name that isn't in the list would
    // send 0.
    pdf: () => fetchTerm(withToken({ codigoDocumento: TERMS.indexOf(name) + 1 })),
    save: 'Baixar',
    tellSaved: () => showToast({ message: 'Documento salvo no celular' }),
    navigation,
  });
