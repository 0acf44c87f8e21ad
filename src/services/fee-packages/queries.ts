import { KovUser } from '@/core/user';
import { inOtherWords } from '@/journeys/task/wayOut';
import { ownKind } from './kinds';
import { type FeeGroup, findPowers, type Packages, type Pending } from './operations';

export const FAILURE = 'Erro ao executar esta transação, tente novamente mais tarde.';

/** Shows the same text for all failures. */
export const plainly =
  <Q, A>(ask: (input: Q) => Promise<A>) =>
  (input: Q): Promise<A> =>
    ask(input).catch((error) => {
      throw inOtherWords(error, { text: FAILURE });
    });

export interface Home {
  packages: Packages;
  included: FeeGroup[];
  includedLater: FeeGroup[];
  pending: Pending;
  /** Only some of a company's users can change something. If that is unknown, it counts as no. */
  mayChange: boolean;
}

export const isComing = ({ nomePackageAgendado }: Packages) => Boolean(nomePackageAgendado);

export const loadHome = plainly(async (): Promise<Home> => {
  const { bank } = ownKind();
  const packages = await bank.findPackages({ codigoCliente: 0 });
  const [included, includedLater, pending, mayChange] = await Promise.all([
    bank.listGroups({ codigoPackageServico: packages.codigoPackageAtual }),
    isComing(packages) ? bank.listGroups({ codigoPackageServico: packages.codigoPackageAgendado ?? 0 }) : [],
    bank.findPending(),
    !KovUser.isPJ() ||
      findPowers().then(
        ({ indicadorPoderes }) => indicadorPoderes === 'S',
        () => false,
      ),
  ]);
  return { packages, included, includedLater, pending, mayChange };
});

export const loadGroups = plainly((code: number) => ownKind().bank.listGroups({ codigoPackageServico: code }));
