import type { KovError } from '@/core/errors';
import { FeatureFlag } from '@/core/features';
import { KovUser } from '@/core/user';
import type { Movement } from '@/journeys/movement/movement';
import { order } from '@/journeys/order/order';
import { sign } from '@/journeys/order/sign';
import { alertError } from '@/journeys/task/run';
import type { PackageDraft } from './flow';
import { ownKind } from './kinds';
import { FAILURE, isComing } from './queries';

/** Refusals by the bank are all shown with the same text. If nothing was sent, the usual message is needed. */
const tellRefusal = (refusal: KovError) => alertError(refusal, { text: refusal.code ? FAILURE : undefined });

/** For the sheet that asks for the password. Nothing is paid yet, and the same choice again changes nothing. */
const PASSWORD = { text: 'Confirme com a senha do cartão.', length: 8, confirm: 'CONFIRMAR', repeatable: true } as const;

const findPackages = () => ownKind().bank.findPackages({ codigoCliente: 0 });

/** Changes to a package. Changing to the free one cancels the current package. */
export async function join(title: Movement | string, contract: { codigoPackage: number; diaDebito: number }, typed?: string) {
  const done = await sign({
    ...PASSWORD,
    title,
    typed,
    send: (password) => ownKind().bank.joinPackage(contract, password),
    async lookUp() {
      const packages = await findPackages();
      const isJoined =
        isComing(packages) &&
        packages.codigoPackageAgendado === contract.codigoPackage &&
        packages.diaDebitoPackageAgendado === contract.diaDebito;
      return isJoined ? { term: [] } : undefined;
    },
  });
  return done?.answer;
}

/** The free package then starts next month. The day of the debit doesn't matter for it. */
export const cancelCurrent = (typed?: string) => {
  const { cancel, free } = ownKind();
  return join(cancel, { codigoPackage: free, diaDebito: 5 }, typed);
};

/** Only persons have to enter their password. */
export async function cancelScheduled({ packages: { codigoPackageAgendado } }: PackageDraft, typed?: string): Promise<boolean> {
  const cancellation = {
    ...PASSWORD,
    tell: tellRefusal,
    send: (password?: string) => ownKind().bank.cancelScheduled({ codigoPackageAgendado }, password),
    async lookUp() {
      const packages = await findPackages();
      return isComing(packages) ? undefined : packages;
    },
  };
  const done = KovUser.isPJ()
    ? await order({ ...cancellation, send: () => cancellation.send() })
    : await sign({ ...cancellation, title: 'Cancelar agendamento', typed });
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
  // The bank doesn't tell the day of the current package.
  async function findScheduled() {
    const known = await findPackages();
    return known.diaDebitoPackageAgendado === diaDebito ? known : undefined;
  }
  const done = await order({ send, tell: tellRefusal, repeatable: true, lookUp: isScheduled ? findScheduled : undefined });
  return done !== undefined;
}
