import { type Arranged, orderOf } from '@/base/shared/arrange/arrange';
import type { WidgetRecord } from '@/core/accounts';
import { KovUser } from '@/core/user';
import { binder, isUsable } from './binder';
import { numbered } from './list';
import { getLockedWidgets } from './locked';

/** The balance can't be moved. */
const isOffered = (widget: WidgetRecord) => Boolean(binder[widget.identifier]) && isUsable(widget);

/** All widgets that the customer can arrange, starting with those on the home. */
export function choicesFor(arrangement: WidgetRecord[], offered: WidgetRecord[]): Arranged[] {
  const locked = getLockedWidgets(KovUser.account?.accountType);
  const isOnHome = ({ identifier }: WidgetRecord) => arrangement.some((each) => each.identifier === identifier);
  const more = offered.filter((widget) => !isOnHome(widget) && !locked.includes(widget.identifier));
  return [...arrangement, ...more]
    .filter(isOffered)
    .map((widget) => ({ identifier: widget.identifier, desc: widget.desc, selected: isOnHome(widget) }));
}

/** Applies the customer's choices. Widgets that couldn't be chosen stay where they are. */
export function arrangedBy(choices: Arranged[], arrangement: WidgetRecord[]): WidgetRecord[] {
  const others = arrangement.filter(({ identifier }) => !choices.some((choice) => choice.identifier === identifier));
  const chosen = orderOf(choices).map((identifier) => ({
    identifier,
    desc: choices.find((choice) => choice.identifier === identifier)?.desc ?? '',
  }));
  return numbered([...others, ...chosen]);
}
