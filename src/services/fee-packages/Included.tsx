/*
 * Lists what a package includes per month, or a notice if the groups are undefined; an empty list
 * still counts as loaded.
 */
import { Details } from '@/journeys/pages/Details';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { includedIn } from './allowances';
import type { FeeGroup } from './operations';

export const Included = ({ groups }: { groups?: FeeGroup[] }) =>
  groups ? <Details title="Incluído por mês" details={includedIn(groups)} /> : <NotLoaded what="o que o pacote inclui" />;
