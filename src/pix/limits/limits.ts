import { type Cents, Money } from '@/core/text';
import { type ByKind, type ChangeResult, type GroupLimit, type Limits, WAITS_FOR_CONFIRMATION } from './operations';

type KindName = keyof ByKind<unknown>;

/** The kinds of limits in their order on the screen. `name` is used in requests. */
export const KINDS = [
  { name: 'limitesPIX', title: 'Pix na hora' },
  { name: 'limitesPIXAgendado', title: 'Pix agendado' },
  { name: 'limitesPIXPessoasCadastradas', title: 'Pessoas cadastradas' },
] as const satisfies { name: KindName; title: string }[];

/** The bank sends all limits in one list, in which only the description tells the kind. */
function kindOf({ grupoDesc }: GroupLimit): KindName {
  if (/cadastrad/i.test(grupoDesc)) return 'limitesPIXPessoasCadastradas';
  return /agendad/i.test(grupoDesc) ? 'limitesPIXAgendado' : 'limitesPIX';
}

/** The common format for limits of groups, channels and roles. Amounts are in cents. */
export interface LimitCell {
  id: string;
  label: string;
  current: Cents;
  wanted: Cents;
  available?: Cents;
  /** An increase that isn't valid yet. */
  pending?: Cents;
}

/** The heading already says "Pix", so "Pix - Diurno" becomes "Diurno". */
const descriptionOf = (group: string) => group.split(' - ').pop() ?? group;

// The bank sends no ids. Groups are identified by their description, channels and roles by their position.
const channelId = (place: number) => `channel ${place}`;
const roleId = (place: number) => `role ${place}`;
/** The name of a limit's field. Limits of different kinds may have the same description. */
export const fieldOf = (kind: KindName, id: string) => `${kind} ${id}`;

export function cellsOf({ tipoLimite = [], limiteCanal = [], limitePapel = [] }: Limits = {}): LimitCell[] {
  function cell(id: string, label: string, now: number, next = now) {
    const [current, wanted] = [Money.cents(now), Money.cents(next)];
    return { id, label, current, wanted, pending: wanted > current ? wanted : undefined };
  }
  return [
    ...tipoLimite.map((each) => ({
      ...cell(each.grupoDesc, descriptionOf(each.grupoDesc), each.limiteAtual, each.limiteNovo),
      available: Money.cents(each.limiteDisponivel),
    })),
    ...limiteCanal.map((each, place) =>
      cell(channelId(place), 'Por Pix no aplicativo', each.limiteAtualCanal, each.limiteNovoCanal),
    ),
    ...limitePapel.map((each, place) => cell(roleId(place), 'Por Pix de operador', each.limiteAtualPapel, each.limiteNovoPapel)),
  ];
}

export const hasLimits = ({ tipoLimite = [], limiteCanal = [], limitePapel = [] }: Limits) =>
  tipoLimite.length + limiteCanal.length + limitePapel.length > 0;

/** Splits the list of all limits by kind. Channels and roles belong to immediate payments. */
export function byKind({ tipoLimite = [], ...others }: Limits): ByKind<Limits> {
  const of = (kind: KindName) => ({ tipoLimite: tipoLimite.filter((group) => kindOf(group) === kind) });
  return {
    limitesPIX: { ...others, ...of('limitesPIX') },
    limitesPIXAgendado: of('limitesPIXAgendado'),
    limitesPIXPessoasCadastradas: of('limitesPIXPessoasCadastradas'),
  };
}

/** The typed amounts in reais, by the names of their fields. */
export type Typed = Record<string, number | undefined>;

/** Returns only the limits that were changed. */
export function getUpdatedLimits(limits: ByKind<Limits>, typed: Typed): Required<ByKind<Limits>> {
  const wanted = (id: string, current: number, kind: KindName = 'limitesPIX') => typed[fieldOf(kind, id)] ?? current;
  const groups = (kind: KindName) =>
    (limits[kind]?.tipoLimite ?? [])
      .map((each) => ({ ...each, limiteNovo: wanted(each.grupoDesc, each.limiteAtual, kind) }))
      .filter((each) => each.limiteNovo !== each.limiteAtual);
  const { limiteCanal = [], limitePapel = [] } = limits.limitesPIX ?? {};
  return {
    limitesPIX: {
      tipoLimite: groups('limitesPIX'),
      limiteCanal: limiteCanal
        .map((each, place) => ({ ...each, limiteNovoCanal: wanted(channelId(place), each.limiteAtualCanal) }))
        .filter((each) => each.limiteNovoCanal !== each.limiteAtualCanal),
      limitePapel: limitePapel
        .map((each, place) => ({ ...each, limiteNovoPapel: wanted(roleId(place), each.limiteAtualPapel) }))
        .filter((each) => each.limiteNovoPapel !== each.limiteAtualPapel),
    },
    limitesPIXAgendado: { tipoLimite: groups('limitesPIXAgendado') },
    limitesPIXPessoasCadastradas: { tipoLimite: groups('limitesPIXPessoasCadastradas') },
  };
}

export const isRaise = ({ current, wanted }: LimitCell) => wanted > current;

export const isPending = (result?: ChangeResult) => result?.codMensagem === WAITS_FOR_CONFIRMATION;

/** The bank's message about a change. Messages about pending changes have priority. */
export function getSubtitle({ limitesPIX, limitesPIXAgendado, limitesPIXPessoasCadastradas }: ByKind<ChangeResult>): string {
  const result = [limitesPIX, limitesPIXPessoasCadastradas].find(isPending) ?? limitesPIXAgendado;
  return (result?.registroH ?? []).map(({ texto }) => texto).join(',');
}
