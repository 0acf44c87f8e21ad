/*
 * Plays the bank's side of the terms in the sandbox: the customer's data, the document of a term,
 * and its acceptance. The three answers share one set of accepted codes per customer. Accepting a
 * term adds its code there, and the next getCliente answer derives aceito from it, which is how
 * the app sees the change.
 */
import { type Answer, type Customer, drawPdf, refuse } from '@/sandbox';
import { answerAbroad, fileOf, keyOf, say, unitOf } from '../frame/sandbox';
import { getCliente, getPDFTermoAceite, gravarAceiteTermoAceite } from './operations';

/**
 * The literal types from "as const" make texts a fixed pair, so it can be destructured into
 * Portuguese and English without undefined. wasAccepted is just the starting state; later
 * acceptances go into the set, not here.
 */
const TERMS = [
  { codigo: '1041', texts: ['Contrato de conta no exterior', 'Account agreement'], wasAccepted: true },
  { codigo: '1187', texts: ['Termo de transferências', 'Transfer agreement'], wasAccepted: false },
] as const;

/**
 * The starting set contains 1041 and not 1187. It is typed as a set of strings because the codes
 * in requests are plain strings, not the two literals.
 */
const accepted = ({ records }: Customer) =>
  records('terms abroad', () => new Set<string>(TERMS.filter(({ wasAccepted }) => wasAccepted).map(({ codigo }) => codigo)));

/**
 * Both the document and the acceptance go through this lookup, so an unknown code is refused with
 * 404 before a PDF is drawn or a code is stored.
 */
function termOf(customer: Customer, { codigo }: { codigo: string }) {
  const term = TERMS.find((each) => each.codigo === codigo);
  if (!term) throw refuse(404, say(customer, 'Termo não encontrado', 'Term not found'));
  return term;
}

/**
 * The order of the answers has no effect on the shared set, but each must read it through accepted
 * to see earlier acceptances. Accepting the same term twice changes nothing, since a set holds a
 * code once, and void drops the set so that the answer has no body.
 */
export const answers: Answer[] = [
  answerAbroad(getCliente, ({ asker, customer }) => ({
    idCliente: asker.mci,
    autorizado: fileOf(customer).autorizado,
    nome: asker.name,
    email: customer.email ?? '',
    telefone: '(305) 555-0142',
    endereco: '1250 Bay Street, Apt 18, Miami, FL 33132',
    idioma: fileOf(customer).idioma,
    contas: customer.accounts.map((account) => ({ ...keyOf(account), nomeAgencia: unitOf(account).nomeAgencia })),
    termos: TERMS.map(({ codigo, texts: [portuguese, english] }) => ({
      codigo,
      titulo: say(customer, portuguese, english),
      aceito: accepted(customer).has(codigo),
    })),
  })),
  answerAbroad(getPDFTermoAceite, ({ body, customer, bank }) => {
    // Looking up the term comes first, so the clauses, which are the same for both terms, are not
    // built for an unknown code.
    const [portuguese, english] = termOf(customer, body).texts;
    const clauses = [
      [
        'Este termo vale entre você e a unidade do Kovara no exterior que mantém a sua conta.',
        'This agreement is between you and the Kovara unit abroad that holds your account.',
      ],
      [
        'As transferências pelo aplicativo são confirmadas por um código enviado a um celular que você cadastrou.',
        'Transfers by phone are confirmed by a code sent to a number that you have registered.',
      ],
    ];
    // The title and the clauses go through say with the same customer, which keeps the document in
    // one language. The issue time comes from the sandbox bank's clock, not the device's.
    return drawPdf({
      title: say(customer, portuguese, english),
      issuedAt: bank.clock.now(),
      blocks: clauses.map((clause) => ({ text: say(customer, clause[0], clause[1]) })),
    });
  }),
  answerAbroad(gravarAceiteTermoAceite, ({ body, customer }) => void accepted(customer).add(termOf(customer, body).codigo)),
];
