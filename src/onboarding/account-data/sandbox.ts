/*
 * Plays the bank for the account-data operations. Each answer first takes the guest from the visit
 * and demands approval. Acceptance then compares the confirmation, files a request and opens the
 * customer from it.
 */
import { ANY, answerAnyone, type Bank, checkPassword, isEasyToGuess, openings, refuse } from '@/sandbox';
import type { Access } from '../guided/access';
import { drawTerm, type Guest, provenGuest, requestFor } from '../guided/sandbox';
import { acceptTerms, fetchTerm, findPendingPasswords, judgePassword } from './operations';
import { TERMS } from './terms';

function approvedGuest(visit: { bank: Bank; body: Access }): Guest {
  const guest = provenGuest(visit);
  if (!guest.isApproved) throw refuse(422, 'Seu cadastro ainda não foi aprovado');
  return guest;
}

/**
 * Gives the first objection that applies, or undefined, which `isAllowed` takes as approval.
 */
function objectionTo(password: string, { cpf, phone }: Guest) {
  if (isEasyToGuess(password)) return 'Não use números repetidos ou em sequência.';
  if (cpf.includes(password)) return 'Não use partes do seu CPF.';
  // Skipped while the guest has no phone.
  if (phone?.includes(password)) return 'Não use o número do seu telefone.';
}

export const answers = [
  answerAnyone(findPendingPasswords, (visit) => ({
    indicadorSenhaSeisPendente: visit.bank.findCustomer(approvedGuest(visit).cpf) ? ('N' as const) : ('S' as const),
  })),
  answerAnyone(judgePassword, (visit) => ({ textoRecusa: objectionTo(visit.body.senha, approvedGuest(visit)) })),
  answerAnyone(fetchTerm, async (visit) => ({
    textoBase64: await drawTerm(visit.bank, TERMS[visit.body.codigoDocumento - 1], approvedGuest(visit).name),
  })),
  answerAnyone(
    acceptTerms,
    (visit) => {
      const { bank, body } = visit;
      const guest = approvedGuest(visit);
      const known = bank.findCustomer(guest.cpf);
      // Known customers who chose no six-digit password confirm with their stored one. All others
      // must repeat the new one: after 739104, a confirmation of 739105 is refused with 403.
      if (known && !body.senhaSeis) checkPassword(known.users[0].passwords, body.senhaConfirmacao);
      else if (body.senhaConfirmacao !== body.senhaSeis) throw refuse(403, 'Senha incorreta');
      // Comes after the comparison, so a wrong confirmation leaves no request behind.
      const request = requestFor(bank, guest, openings.PRODUCTS.digital);
      // The entry for 6 is added only if such a password was sent.
      request.passwords = { 8: body.senhaOito, ...(body.senhaSeis && { 6: body.senhaSeis }) };
      openings.openCustomer(request, bank);
      return { agencia: request.account.branch, conta: request.account.number };
    },
    { fields: { senhaOito: ANY, senhaConfirmacao: ANY } },
  ),
];
