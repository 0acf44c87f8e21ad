/*
 * Turns a note into the labelled facts that describe it to the customer, as one flat list because
 * each `fact` is itself a list.
 */
import { withSlashes } from '@/core/date';
import { inReais } from '@/core/text';
import { sentenceCase } from '@/design-system/writing/sentenceCase';
import { fact } from '@/journeys/pages/fact';
import type { RuralNote } from '../findNote';

export const noteFacts = (note: RuralNote) => [
  ...fact('Produto', note.nomeMercadoria),
  ...fact('Valor', inReais(note.valorContratoOperacao)),
  ...fact('Situação', sentenceCase(note.textoEstadoCedula)),
  ...fact('Emissão', withSlashes(note.dataEmissaoCedula)),
];
