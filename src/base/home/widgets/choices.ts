import { type Arranged, orderOf } from '@/base/shared/arrange/arrange';
import { HOME_ITEMS_IDS, type Widget } from '@/core/accounts';
import { KovUser } from '@/core/user';
import { binder } from './binder';
import { numbered, widgetsFor } from './list';
import { getLockedWidgets } from './locked';

/** The balance has a place of its own, and goals are set elsewhere. */
const isOffered = ({ identifier }: Widget) => Boolean(binder[identifier]) && identifier !== HOME_ITEMS_IDS.METAS;

/** What the customer can arrange: what is on the home, then what could be. */
export function choicesFor(arrangement: Widget[]): Arranged[] {
  const { account } = KovUser;
  const locked = getLockedWidgets(account?.accountType);
  const isOnHome = ({ identifier }: Widget) => arrangement.some((each) => each.identifier === identifier);
  const all = account ? widgetsFor(account) : [];
  const more = all.filter((widget) => !isOnHome(widget) && !locked.includes(widget.identifier));
  return [...arrangement, ...more]
    .filter(isOffered)
    .map((widget) => ({ identifier: widget.identifier, desc: widget.desc, selected: isOnHome(widget) }));
}

/** The home after that. What wasn't among the choices stays on it. */
export function arrangedBy(choices: Arranged[], arrangement: Widget[]): Widget[] {
  const others = arrangement.filter(({ identifier }) => !choices.some((choice) => choice.identifier === identifier));
  const chosen = orderOf(choices).map((identifier) => ({
    identifier,
    desc: choices.find((choice) => choice.identifier === identifier)?.desc ?? '',
  }));
  return numbered([...others, ...chosen]);
}
