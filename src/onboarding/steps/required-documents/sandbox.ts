/*
 * Sandbox replies for the optional documents and the refusal reasons. The reasons are read from
 * the visitor's own request, so they follow what was refused there.
 */
import { ANY, answerAnyone, openings } from '@/sandbox';
import { listRefusalReasons, listSkippableDocuments } from './operations';

const ADDRESS = {
  nomeDocumento: 'Comprovante de endereço',
  textoDocumento: 'Conta de luz, água ou telefone, ou contrato de aluguel',
};
const INCOME = {
  nomeDocumento: 'Comprovante de renda',
  textoDocumento: 'Contracheque, imposto de renda ou extrato de benefício',
};

/**
 * With `indicadorSimplara` set, only the proof of address is offered; otherwise the proof of
 * income is listed, too.
 */
export const answers = [
  answerAnyone(listSkippableDocuments, ({ body }) => ({ items: body.indicadorSimplara ? [ADDRESS] : [ADDRESS, INCOME] })),
  answerAnyone(listRefusalReasons, (visit) => ({ listaOcorrencia: openings.refusalsOf(openings.requestOf(visit)) }), {
    fields: { numeroProtocoloEntrega: ANY },
  }),
];
