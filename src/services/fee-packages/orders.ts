import type { KovError } from '@/core/errors';
import { FeatureFlag } from '@/core/features';
import { kit } from '@/core/ports';
import { KovUser } from '@/core/user';
import { order } from '@/journeys/order/order';
import { sign } from '@/journeys/order/sign';
import type { PackageDraft } from './flow';
import { ownKind } from './kinds';
import { FAILURE, refreshPackages } from './queries';

type Typed = Parameters<typeof sign>[0]['typed'];

/** What the bank itself refused is told in one text. That nothing was sent keeps its own. */
function tell({ code }: KovError) {
  if (code) kit().KovAlert.alert(FAILURE, 'ERROR');
  return Boolean(code);
}

/** The sheet that asks for the password. */
const PASSWORD = { title: 'Confirme com a senha do cartão.', length: 8, confirm: 'CONFIRMAR' } as const;

/** Joins a package; the free one takes the place of what is cancelled. */
export async function join(contract: { codigoPackage: number; diaDebito: number }, typed?: Typed) {
  const ending = await sign({ ...PASSWORD, typed, send: (password) => ownKind().bank.joinPackage(contract, password) });
  refreshPackages();
  return ending.kind === 'done' ? ending.answer : undefined;
}

/** Whoever cancels is on the free package from next month on, whatever the day of the debit was. */
export const cancelCurrent = (typed?: Typed) => join({ codigoPackage: ownKind().free, diaDebito: 5 }, typed);

/** Only people sign it. */
export async function cancelScheduled({ packages: { codigoPackageAgendado } }: PackageDraft, typed?: Typed): Promise<boolean> {
  const send = (password?: string) => ownKind().bank.cancelScheduled({ codigoPackageAgendado }, password);
  const ending = KovUser.isPJ() ? await order({ send: () => send(), tell }) : await sign({ ...PASSWORD, typed, send, tell });
  refreshPackages();
  return ending.kind === 'done';
}

/** Nobody signs it. The companies' system wants a credential of the application's own, which the bank sets. */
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
  const ending = await order({ send, tell });
  refreshPackages();
  return ending.kind === 'done';
}
