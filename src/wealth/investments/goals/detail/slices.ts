import { Money } from '@/core/text';
import { type Share, sharesOf } from '@/journeys/charts/shares';
import type { LinkedAsset } from '../../plan/contracts/operations';
import { getColorClass, getColorRisk } from '../../plan/groups';

export type Grouping = 'class' | 'risk';

export const groupOf = (asset: LinkedAsset, by: Grouping) =>
  by === 'class'
    ? {
        code: asset.codigoClasseAtivoFinanceiro,
        name: asset.textoClasseAtivoFinanceiro,
        color: getColorClass(asset.codigoClasseAtivoFinanceiro),
      }
    : { code: asset.codigoRisco, name: asset.nomeRisco, color: getColorRisk(asset.codigoRisco) };

/** One slice for each class or risk, in cents, by ascending code. */
export function slicesOf(assets: LinkedAsset[], by: Grouping): Share[] {
  const parts = assets.map((asset) => ({ ...groupOf(asset, by), value: Money.cents(asset.valorSaldoAtivo) }));
  const codeOf = (share: Share) => parts.find(({ name }) => name === share.name)?.code ?? 0;
  return sharesOf(parts).sort((one, other) => codeOf(one) - codeOf(other));
}
