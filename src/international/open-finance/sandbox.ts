/*
 * Answers the Open Finance operations in the sandbox. A request for authorisation issues a charge
 * of the checkout and keeps the request's body under the number of that charge. The status query
 * needs this entry: it joins the stored body with the current details of the charge and replaces
 * some of the checkout's texts. Whatever doesn't fit is thrown as a refusal with status 422.
 */
import { ACCOUNT_KINDS } from '@/journeys/bank-account/kinds';
import { brandOf, issueTransfer, withLogo } from '@/payments/checkout/open-finance/sandbox';
import { detailsOfCharge } from '@/payments/checkout/register/attempts/sandbox';
import { accountOf, isRefusedBy, personOfAccount, personOfKey } from '@/pix/shared/sandbox';
import { ANY, answer, type Bank, type Customer, cents, findNamed, type MenuEntry, refuse } from '@/sandbox';
import { type AuthorisationRequest, itpService, type PixDestination, type TransferRequest } from './operations';

/** The request's data at the bank. The payment itself is a charge of the checkout. */
const requests = (customer: Customer) => customer.interim('open finance requests', () => new Map<number, AuthorisationRequest>());

/**
 * `destinoPix` takes precedence over the account fields. Without it the account must be one of the
 * customer's own.
 */
function receiverOf(bank: Bank, customer: Customer, { destinoPix, ...own }: AuthorisationRequest) {
  if (destinoPix) return payeeOf(bank, destinoPix);
  // The number is searched together with its check digit, so '45678' and '9' become '456789'. The
  // digit of the branch isn't compared.
  const account = findNamed(customer.accounts, { branch: own.numeroAgencia, number: own.numeroConta + own.digitoConta });
  if (!account) throw refuse(422, 'A conta de destino não é sua');
  return { name: customer.mainHolder.name, document: customer.mainHolder.document, account };
}

function payeeOf(bank: Bank, pix: PixDestination) {
  // A key is enough to find the person. The account details are used only if there is none.
  const person = pix.identificadorBacen
    ? personOfKey(bank, pix.identificadorBacen)
    : personOfAccount(bank, {
        ispb: pix.codigoInstituicao,
        branch: pix.numeroAgencia,
        number: pix.numeroConta,
        variation: pix.variacaoPoupanca,
        isSavings: pix.codigoTipoConta === ACCOUNT_KINDS.poupanca,
        document: pix.cpfCnpjRecebedor,
        name: pix.nomeRecebedor,
      });
  if (!person) throw refuse(422, 'Não encontramos quem recebe');
  // Comes after the check for an unknown person, so the customer can tell a wrong recipient from a
  // recipient's bank that refuses.
  if (isRefusedBy(person)) throw refuse(422, 'O banco de quem recebe recusou este Pix', { providencia: 'Confira os dados.' });
  return { name: person.name, document: person.document, account: accountOf(bank, person) };
}

/** Replaces texts of the checkout that would otherwise talk about a purchase. */
const texts: Partial<Record<string, Partial<TransferRequest>>> = {
  INICIADO: { subtituloEstadoPagamento: 'A transferência ainda não foi autorizada' },
  CONFIRMADO: {
    tituloEstadoPagamento: 'Transferência concluída',
    textoEstadoPagamento: 'O dinheiro já está na conta de destino.',
  },
  REJEITADO: { tituloEstadoPagamento: 'Transferência recusada', textoEstadoPagamento: 'Nada foi transferido.' },
};

export const answers = [
  answer(itpService.getOpbTerm, () => ({
    listaRegistro: [
      {
        textoClausula:
          '<b>O que você autoriza</b><br/>O Kovara inicia um Pix na instituição que você escolheu. Ela só envia o dinheiro depois que você confirma por lá.',
      },
      {
        textoClausula:
          '<b>Seus dados</b><br/>Compartilhamos com a instituição apenas o valor, o destino e a mensagem desta transferência.',
      },
      { textoClausula: '<b>Se você desistir</b><br/>Basta não autorizar. Nada é cobrado.' },
    ],
  })),
  answer(
    itpService.requestPaymentAuthorizationV1,
    ({ body, bank, customer }) => {
      // This check and the search for the receiver both run before the charge is issued, so a
      // refused request leaves nothing behind.
      if (!brandOf(body.numeroMarcaParticipanteOpenbankingDebito)) throw refuse(422, 'Instituição não encontrada');
      const { number } = issueTransfer(bank, {
        receiver: receiverOf(bank, customer, body),
        name: 'Transferência por Open Finance',
        amount: cents(Number(body.valorSolicitacaoPagamento)),
        receivedAs: 'Transferência recebida',
      });
      // Stored per customer, so a number can only be queried by the customer who made the request.
      requests(customer).set(number, body);
      return { numeroSolicitacaoPagamento: number };
    },
    { fields: { dataPrevistoPagamento: ANY, textoInformativoPagamentoInstantaneo: ANY, codigoOperacao: 'ITP-P2P' } },
  ),
  answer(itpService.getPaymentData, async ({ body: { numeroSolicitacaoPagamento: number }, bank, customer }) => {
    // A `Map` doesn't treat "77" and 77 as the same key, hence the conversion.
    const request = requests(customer).get(Number(number));
    if (!request) throw refuse(422, 'Não encontramos esta transferência');
    const { textoInformativoPagamentoInstantaneo, numeroMarcaParticipanteOpenbankingDebito } = request;
    const details = detailsOfCharge(bank, customer, Number(number));
    const brand = brandOf(numeroMarcaParticipanteOpenbankingDebito);
    // The order of the spreads matters: `texts` must follow `details` to replace its wording. A
    // status without an entry there spreads undefined, which changes nothing. INICIADO replaces
    // only the subtitle.
    return {
      ...details,
      ...texts[details.codigoEstadoPagamento],
      marca: brand && (await withLogo(brand)),
      textoInformativoPagamentoInstantaneo,
    };
  }),
];

/**
 * The entry's `screen` has to match the key in `openFinanceEntry`.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Transferências',
    text: 'Trazer dinheiro',
    description: 'De outro banco, pelo Open Finance',
    screen: 'OpenFinanceTransfer',
  },
];
