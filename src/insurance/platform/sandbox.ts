/*
 * Simulates the insurer's platform for one product as a chain of three answers. The start stores
 * an empty quote for the customer and returns its number, the summary writes the chosen plan into
 * that quote, and the hiring reads the plan from it to issue the policy. The number therefore has
 * to come back with both later requests. Apart from the chain, one more answer draws the general
 * conditions as a PDF, under the code that the summary's link carries.
 */
import { shift } from '@/core/date/shift';
import { ANY, type Answer, answer, type Customer, dayText, drawPdf, type Payer, refuse, writeMoney } from '@/sandbox';
import { downloadForm } from '../kit/operations';
import { endingPolicyOf, isInsurable, issuePolicy, stateOf } from '../policies/sandbox';
import type { WireScreen } from '../quote/served/template';
import type { PlatformQuotes } from './operations';

interface Product {
  quotes: PlatformQuotes;
  /** A tab of the insurance centre. */
  group: string;
  /**
   * Needs at least one plan, because the start preselects the first.
   */
  plans: {
    id: string;
    name: string /** The monthly price in cents. */;
    price: number;
    coverages: { name: string; amount: number }[];
  }[];
  assistances: string[];
  /** One of the keys of `FORMS`. */
  conditions: keyof typeof FORMS;
  /** Set if the product isn't sold to everyone who can be insured. */
  isSoldTo?(customer: Customer): boolean;
  /** Uses the card in the request, if there is one. */
  payerOf(customer: Customer, cardId: string): Payer;
}

/**
 * A key travels in the summary's link as `codigoFormulario` and comes back in the download
 * request. Its text becomes both the document's title and its file name.
 */
const FORMS = {
  CG_ITENS_PESSOAIS: 'Condições gerais: seguro de itens pessoais',
  CG_ACIDENTES_PESSOAIS: 'Condições gerais: seguro acidentes pessoais',
};

/**
 * Sets the number of premiums as well as the length of the cover, so the two stay equal.
 */
const MONTHS = 12;

/** The answers of the insurer's platform for one product: plans, summary and contract. */
export function answersFor({
  quotes,
  group,
  plans,
  assistances,
  conditions,
  isSoldTo = isInsurable,
  payerOf,
}: Product): Answer[] {
  // The group is part of the name, so products of different groups keep separate quotes.
  const quotesOf = (customer: Customer) => customer.records(`${group} quotes`, (): { plan?: string }[] => []);

  function findQuote(customer: Customer, { numeroCotacao }: Record<string, unknown>) {
    // Numbers start at one, so quote 1 is at index 0. A missing number becomes NaN, which finds
    // nothing and is refused like an unknown one.
    const quote = quotesOf(customer)[Number(numeroCotacao) - 1];
    if (!quote) throw refuse(404, 'Cotação não encontrada');
    return quote;
  }

  return [
    answer(quotes.start, ({ customer }): WireScreen => {
      // Comes before the quote is stored, so a refused customer leaves no empty quote behind.
      if (!isSoldTo(customer)) throw refuse(422, 'Este seguro não está disponível para você');
      // The quote's number below is what `push` returns, the new length of the list: with two
      // quotes stored, the next is number 3. Each start adds another, even if the earlier ones
      // were never finished.
      return {
        tela: {
          cabecalho: { titulo: 'Escolha o seu plano', subtitulo: 'O pagamento é mensal, e você cancela quando quiser.' },
          rodape: { botoes: [{ titulo: 'Continuar', acao: { tipo: 'submit' } }] },
        },
        itens: [
          {
            tipo: 'pergunta',
            pergunta: {
              id: 'plano',
              title: 'Planos',
              kind: 'choice',
              initial: [plans[0].id],
              options: plans.map(({ id, name, price, coverages }) => ({
                id,
                label: `${name} · ${writeMoney(price)}/mês`,
                description: coverages.map((each) => `${each.name}: ${writeMoney(each.amount)}`).join('\n'),
              })),
            },
          },
          { titulo: 'Assistências', itens: assistances.map((titulo) => ({ titulo, tituloDireita: 'Incluída' })) },
        ],
        metadata: { numeroCotacao: quotesOf(customer).push({}), versaoCotacao: 1 },
      };
    }),

    answer(
      quotes.summarize,
      ({ bank, customer, asker, body }) => {
        const plan = plans.find(({ id }) => id === body.plano);
        if (!plan) throw refuse(422, 'Escolha um plano');
        // Stored for the hiring, which ignores any plan in its own request. Another summary of the
        // same quote replaces it, so the last one shown is the one bought.
        findQuote(customer, body).plan = plan.id;
        // Asked without a card to get the account, whose text is shown only if the request has no
        // `formaPagamento`.
        const { account } = payerOf(customer, '');
        const debit = `Débito em conta${account ? `: ${account.branch} / ${account.number}` : ''}`;
        // If `endingPolicyOf` finds a policy of this group for the person asking, the new period
        // starts where that one ends, otherwise now. The end shown is twelve months later.
        const starts = endingPolicyOf(bank, customer, { group, insures: [asker.document] })?.ends ?? bank.clock.now();
        return {
          tela: { titulo: 'Confirmação', cabecalho: { titulo: 'Confira antes de contratar' } },
          itens: [
            {
              titulo: `Plano ${plan.name}`,
              itens: [
                ...plan.coverages.map(({ name, amount }) => ({ titulo: name, tituloDireita: writeMoney(amount) })),
                { titulo: 'Vigência', descricao: `${dayText(starts)} a ${dayText(shift(starts, MONTHS, 'M'))}` },
              ],
            },
            {
              titulo: 'Pagamento',
              itens: [
                { titulo: `${MONTHS} parcelas`, descricao: 'A primeira na contratação', tituloDireita: writeMoney(plan.price) },
                { titulo: 'Forma de pagamento', descricao: String(body.formaPagamento ?? debit) },
              ],
            },
          ],
          rodape: {
            tituloLinha1: 'Ao contratar, você aceita as',
            link: 'condições gerais',
            tituloLinha2: 'do seguro.',
            acao: { tipo: 'download', parametros: { codigoFormulario: conditions } },
          },
          metadata: { versaoCotacao: 2, valorParcela: writeMoney(plan.price) },
        };
      },
      { fields: { numeroCotacao: ANY } },
    ),

    answer(
      quotes.hire,
      ({ bank, customer, asker, body }) => {
        const quote = findQuote(customer, body);
        const plan = plans.find(({ id }) => id === quote.plan);
        // Also stops a quote that was started but never summarized, since its `plan` is still
        // undefined.
        if (!plan) throw refuse(422, 'Escolha um plano');
        // The fallback has to come before `String`, which would turn a missing card into the text
        // "undefined", and that would pass for a card's id.
        const payer = payerOf(customer, String(body.idCartao ?? ''));
        // Catches a card id that matched nothing as well as a customer without an account to
        // debit.
        if (!payer.card && !payer.account) throw refuse(422, 'Forma de pagamento inválida');
        const policy = issuePolicy(bank, customer, {
          group,
          insures: [asker.document],
          quote,
          plan: plan.name,
          coverages: plan.coverages,
          assistances,
          premiums: Array(MONTHS).fill(plan.price),
          payer,
        });
        // A new policy isn't necessarily in effect yet, so the subtitle promises protection only
        // if `isFine` holds and otherwise shows the state's text.
        const { text, isFine } = stateOf(policy, bank.clock.now());
        return {
          tela: {
            cabecalho: { titulo: `${policy.product} contratado`, subtitulo: isFine ? 'Você já está protegido.' : `${text}.` },
            segundoBotao: { titulo: 'Ver meus seguros', acao: { tipo: 'navigation', destino: 'InsuranceCentral' } },
            terceiroBotao: { titulo: 'Fechar' },
          },
          informacao: { titulo: `Proposta ${policy.id}`, descricao: `Plano ${plan.name}` },
          items: [
            {
              titulo: 'Baixar proposta',
              icone: 'file-document',
              acao: { tipo: 'download', parametros: { tipo: 'PROPOSTA', propostaId: policy.id } },
            },
          ],
          metadata: { numeroProposta: policy.id },
        };
      },
      { fields: { numeroCotacao: ANY, idCartao: ANY } },
    ),
  ];
}

export const answers: Answer[] = [
  answer(downloadForm, async ({ bank, body }) => {
    // A map holds only the listed codes, whereas indexing the object with a text such as
    // `toString` would find an inherited member.
    const title = new Map(Object.entries(FORMS)).get(String(body.codigoFormulario));
    // An unknown code is reported inside a normal answer, under `erros`, and not as a thrown
    // refusal.
    if (!title) return { erros: { messagem: 'Documento não encontrado' } };
    const blocks = [{ text: 'A cobertura começa no dia da contratação, e acaba com o cancelamento ou depois de um ano.' }];
    const conteudo = await drawPdf({ title, issuedAt: bank.clock.now(), blocks });
    return { anexo: { conteudo, tipoConteudo: 'base64', mimetype: 'application/pdf', nome: `${title}.pdf` } };
  }),
];
