import { KovError } from '@/core/errors';
import { optional } from '@/core/query';
import { isNo, isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { wayOut } from '@/journeys/task/wayOut';
import { ownKind } from './kinds';
import { type FeeGroup, findPowers, type OfferedPackage, type Packages, type Pending } from './operations';

export const FAILURE = 'Erro ao executar esta transação, tente novamente mais tarde.';

/** Shows the same text for all failures. They keep their code: after a lost connection, the answer then comes by itself. */
export const plainly =
  <Q, A>(ask: (input: Q) => Promise<A>) =>
  (input: Q): Promise<A> =>
    ask(input).catch((error) => {
      throw wayOut(error) ? error : new KovError(FAILURE, { code: error.code, nothingDone: error.nothingDone });
    });

/** With the name and the price of the current package, which are missing if the bank doesn't offer it any more. */
export type KnownPackages = Packages & { current?: OfferedPackage };

export interface Home {
  packages: KnownPackages;
  /** Undefined if it couldn't be loaded. */
  included?: FeeGroup[];
  includedLater?: FeeGroup[];
  /** Whether the customer has already asked for another package, or for a cancellation. */
  pending: { change: boolean; cancellation: boolean };
  /** Only some of a company's users can change something. Undefined if the bank couldn't say who. */
  mayChange?: boolean;
}

export const isComing = ({ nomePackageAgendado }: Packages) => Boolean(nomePackageAgendado);

/** Mostly the scheduled package tells. The bank's indicators add what it hasn't scheduled yet. */
const pendingIn = (packages: Packages, pending?: Pending) => ({
  change: isComing(packages) || isYes(pending?.indicadorAlteracaoPendente),
  cancellation:
    (isComing(packages) && packages.codigoPackageAgendado === ownKind().free) || isYes(pending?.indicadorCancelamentoPendente),
});

export const loadHome = plainly(async (): Promise<Home> => {
  const { bank } = ownKind();
  const packages = await bank.findPackages({ codigoCliente: 0 });
  const [included, includedLater, pending, offered, mayChange] = await Promise.all([
    optional(bank.listGroups({ codigoPackageServico: packages.codigoPackageAtual })),
    isComing(packages) ? optional(bank.listGroups({ codigoPackageServico: packages.codigoPackageAgendado })) : [],
    optional(bank.findPending()),
    optional(bank.listAllOffers()),
    !KovUser.isPJ() || optional(findPowers().then(({ indicadorPoderes }) => !isNo(indicadorPoderes))),
  ]);
  const current = offered?.find(({ codigoPackage }) => codigoPackage === packages.codigoPackageAtual);
  return {
    packages: { ...packages, current },
    included,
    includedLater,
    pending: pendingIn(packages, pending),
    mayChange,
  };
});

export const loadGroups = plainly((code: number) => ownKind().bank.listGroups({ codigoPackageServico: code }));
