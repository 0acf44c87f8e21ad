import { KovUser } from '@/core/user';
import type { Detail } from '@/journeys/pages/fact';
import type { Allowance, FeeGroup } from './operations';

const UNLIMITED = 9999;

const groupName = ({ nomeGrupoTarifa, textoResumidoGrupoTarifa }: FeeGroup) =>
  (KovUser.isPJ() ? textoResumidoGrupoTarifa : nomeGrupoTarifa) ?? '';

/** What a package includes. Services that aren't included are left out, unless `showsNone` is set. */
export const includedIn = (groups: FeeGroup[], showsNone = false): Detail[] =>
  groups
    .filter(({ quantidadeLimiteGrupo }) => showsNone || quantidadeLimiteGrupo !== 0)
    .map((group) => {
      const limit = group.quantidadeLimiteGrupo;
      return { label: groupName(group), value: limit < UNLIMITED ? String(limit) : 'Sim' };
    });

/** Converts the groups to the format of the search. */
export const allowancesOf = (groups: FeeGroup[], codigoPackageGrupo: number): Allowance[] =>
  groups.map((group) => ({
    codigoGrupo: group.numeroSequencialGrupoTarifa,
    codigoPackageGrupo,
    nomeGrupo: groupName(group),
    quantidadeLimiteGrupo: group.quantidadeLimiteGrupo,
  }));
