import type { KovError } from '@/core/errors';
import { FeatureFlag } from '@/core/features';
import { KovUser } from '@/core/user';
import { order } from '@/journeys/order/order';
import { sign } from '@/journeys/order/sign';
import { alertError } from '@/journeys/task/run';
import type { PackageDraft } from './flow';
import { ownKind } from './kinds';
import { FAILURE } from './queries';

/** Refusals by the bank are all shown with the same text. If nothing was sent, the usual message is needed. */
const tell = (refusal: KovError) => alertError(refusal, { text: refusal.code ? FAILURE : undefined });

/** The texts of the sheet that asks for the password. */
const PASSWORD = { title: 'Confirme com a senha do cartão.', length: 8, confirm: 'CONFIRMAR' } as const;

/** Changes to a package. Changing to the free one cancels the current package. */
export async function join(contract: { codigoPackage: number; diaDebito: number }, typed?: string) {
  const done = await sign({ ...PASSWORD, typed, send: (password) => ownKind().bank.joinPackage(contract, password) });
  return done?.answer;
}

/** The free package then starts next month. The day of the debit doesn't matter for it. */
export const cancelCurrent = (typed?: string) => join({ codigoPackage: ownKind().free, diaDebito: 5 }, typed);

/** Only persons have to enter their password. */
export async function cancelScheduled({ packages: { codigoPackageAgendado } }: PackageDraft, typed?: string): Promise<boolean> {
  const send = (password?: string) => ownKind().bank.cancelScheduled({ codigoPackageAgendado }, password);
  const done = KovUser.isPJ() ? await order({ send: () => send(), tell }) : await sign({ ...PASSWORD, typed, send, tell });
  return done !== undefined;
}

/** This needs no password. The system for companies requires a credential of the app instead, which the bank configures. */
export async function changeDay({ packages, isScheduled, diaDebito = 0 }: PackageDraft): Promise<boolean> {
  const { bank } = ownKind();
  const credential = KovUser.isPJ() ? FeatureFlag.getFeatureValue('TFA_PJ_CREDENCIAL_DIA_DEBITO') : undefined;
  const send = () =>
    isScheduled
      ? bank.changeScheduledDay({
          codigoPacoteAgendado: packages.codigoPackageAgendado,
          diaDebitoPacoteAgendadoAnterior: packages.diaDebitoPackageAgendado,
          diaDebitoPacoteAgendadoNovo: diaDebito,
          dataAdesaoPacoteAgendado: packages.dataAdesaoPackageAgendado,
        })
      : bank.changeDay({ codigoPackage: packages.codigoPackageAtual, diaDebito }, credential);
  const done = await order({ send, tell });
  return done !== undefined;
}
