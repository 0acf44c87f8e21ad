/*
 * Groups a goal's investments by asset class or by risk for the share chart. Each asset becomes a
 * coloured part, and parts of one group are then combined. Risk colours follow the code divided by
 * ten, so 30 leads to place 3.
 */
import type { Cents } from '@/core/text';
import { colorAt, type Share, sharesOf } from '@/journeys/charts/shares';
import type { GoalAsset } from '../goal';

export type SliceKind = 'class' | 'risk';

export const groupOf = (asset: GoalAsset, by: SliceKind) =>
  by === 'class'
    ? { code: asset.codigoClasseAtivoFinanceiro, name: asset.textoClasseAtivoFinanceiro }
    : { code: asset.codigoRisco, name: asset.nomeRisco };

/** Risk codes are multiples of ten. */
export const getColorRisk = (code: number) => colorAt(Math.floor(code / 10));

/** One slice for each asset class or risk, in cents, sorted by code. */
export function slicesOf(assets: GoalAsset[], by: SliceKind, colorOf: (code: number) => string | undefined): Share<Cents>[] {
  // The value is the asset's worth in cents, not its percentage, so the slices add up to the
  // goal's total.
  const parts = assets.map((asset) => {
    const group = groupOf(asset, by);
    return { ...group, color: colorOf(group.code), value: asset.worth };
  });
  // The code of a combined share is found through its name, which relies on groups with different
  // codes having different names.
  const codeOf = (share: Share<Cents>) => parts.find(({ name }) => name === share.name)?.code ?? 0;
  return sharesOf(parts).sort((one, other) => codeOf(one) - codeOf(other));
}
