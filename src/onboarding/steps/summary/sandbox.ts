/*
 * Plays the bank for the summary steps. The e-mail comes from the sandbox's request, the card name
 * is worked out by `shorten`, and a saved name is written to the request's file, where tests can
 * read it.
 */
import { withoutAccents } from '@/core/text';
import { ANY, answerAnyone, openings } from '@/sandbox';
import { findPersonalName, listClientEmails, saveCardName } from './operations';

/**
 * With size 20, "Maria Aparecida dos Santos Oliveira" becomes "MARIA A S OLIVEIRA", while "Joana
 * de Reis" fits and keeps its particle as "JOANA DE REIS". The final slice cuts whatever is still
 * too long.
 */
function shorten(name: string, size: number) {
  const words = withoutAccents(name).toUpperCase().split(' ');
  const names = words.filter((word) => !['DA', 'DAS', 'DE', 'DO', 'DOS', 'E'].includes(word));
  const initials = names.map((word, place) => (place === 0 || place === names.length - 1 ? word : word[0]));
  return (name.length > size ? initials : words).join(' ').slice(0, size);
}

export const answers = [
  answerAnyone(
    listClientEmails,
    (visit) => {
      const { applicant, known } = openings.requestOf(visit);
      // The address given in this application goes before the one the bank already knew; with
      // neither, the list is empty.
      const textoEmail = applicant.email ?? known?.email;
      return { listaEmail: textoEmail ? [{ textoEmail, indicadorEmailPreferencial: 'S' }] : [] };
    },
    { fields: { codigoClienteOperador: ANY, codigoClienteConsultar: ANY } },
  ),
  answerAnyone(findPersonalName, ({ body }) => ({ nomePersonalizado: shorten(body.nomeE ?? '', body.tamanhoE) }), {
    fields: { funcaoE: 1, tipoPessoaE: 1, nomeE: ANY, tamanhoE: 20 },
  }),
  answerAnyone(saveCardName, (visit) => {
    openings.fileOf(openings.requestOf(visit)).cardName = visit.body.nomePersonalizadoCartaoVirtual;
  }),
];
