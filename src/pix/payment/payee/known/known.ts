/*
 * Turns the bank's records of recent and favourite recipients into the common Payee format, and
 * describes how a payee is paid. Each payee gets either a key or an account, and the key wins.
 * findAgain relies on this: it looks up a key if there is one and otherwise the document.
 */
import { capitalizeWithExceptions } from '@/core/text';
import { ACCOUNT_KINDS } from '@/journeys/bank-account';
import { documentDigits } from '../../../shared/document';
import { getKeyLabelWithoutType } from '../../../shared/key';
import type { Favourite, RecentPayee } from '../operations';
import { accountFrom, type Payee, personFrom, textFrom } from '../payee';

// Converts favourites and recent recipients to the format of a payment.

export function payeeOfRecent(recent: RecentPayee): Payee {
  // The kind of person is determined first because documentDigits needs it: cpfCnpj is a number
  // and so has lost any leading zeros.
  const person = personFrom(recent.tipoPessoa ?? recent.codigoTipoPessoa, recent.cpfCnpj);
  const key = textFrom(recent.identificadorBacen);
  return {
    name: capitalizeWithExceptions(recent.nomeCliente),
    document: documentDigits(recent.cpfCnpj, person) || undefined,
    person,
    bank: capitalizeWithExceptions(recent.nomeInstituicao) || undefined,
    ispb: recent.codigoInstituicao,
    key,
    account: key ? undefined : accountFrom(recent.agencia, recent.conta, recent.tipoConta, recent.variacaoPoupanca),
  };
}

export function payeeOfFavourite(favourite: Favourite): Payee {
  const person = personFrom(favourite.codigoTipoPessoaPreferida, favourite.numeroIdentificadorPessoaPreferida);
  // A key counts only if its type is above 0. With 0 or no type (Number gives NaN, and NaN > 0 is
  // false) the favourite is paid by its account, even if the key field is filled.
  const key = Number(favourite.codigoTipoChavePreferida) > 0 ? textFrom(favourite.codigoIdentificadorBancoCentral) : undefined;
  return {
    name: capitalizeWithExceptions(favourite.nomePessoaPreferida),
    document: documentDigits(favourite.numeroIdentificadorPessoaPreferida, person) || undefined,
    person,
    bank: capitalizeWithExceptions(favourite.nomeISPBBancoRecebedor) || undefined,
    ispb: favourite.codigoBanco,
    key,
    account: key
      ? undefined
      : accountFrom(
          favourite.codigoAgencia,
          favourite.codigoConta,
          favourite.codigoTipoContaPreferido,
          favourite.numeroVariacaoPoupancaPreferido,
        ),
    token: favourite.tokenPgr,
  };
}

/** "Chave: (61) 99999-8888", or "Ag: 0318-9 • Cc: 77120-4". */
export function describeWay({ key, account }: Payee): string {
  if (key) return `Chave: ${getKeyLabelWithoutType(key)}`;
  // Any type other than savings is labelled "Cc".
  const kind = account?.type === ACCOUNT_KINDS.poupanca ? 'Poupança' : 'Cc';
  // Without a variation the text would end in a space, which trim removes. With neither key nor
  // account the result is empty, and PayeeLine then leaves it out of the caption.
  return account ? `Ag: ${account.branch} • ${kind}: ${account.number} ${account.variation ?? ''}`.trim() : '';
}
