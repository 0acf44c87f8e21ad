import { Children, cloneElement, type ReactElement, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useStore } from 'zustand';
import { createStore, type StoreApi } from 'zustand/vanilla';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { Box } from '@/design-system/box';
import { CalendarSheet } from './CalendarSheet';
import { KovInformativeSheet } from './KovInformativeSheet';
import { KovInputSheet } from './KovInputSheet';
import { KovListSheet } from './KovListSheet';
import { KovModal, showOnStack } from './KovModal';
import type { SheetBody } from './sheet-body';

type SheetId = string | number;

export interface SheetProps extends Box {
  /** Used to open and close the sheet from anywhere. */
  id: SheetId;
  /** One of the bodies below, such as `KovInformativeSheet`. */
  children: ReactElement<any>;
  /** The customer can't close the sheet, except with the close button if `dismissableByButton` is set. */
  notDismissable?: boolean;
  dismissableByButton?: boolean;
  dismissOnOutsidePress?: boolean;
  /** Label of the close button for screen readers. */
  outsidePressAccessibilityLabel?: string;
  /** Called whenever the sheet has closed. */
  onDismiss?(): void;
  onPressDismiss?(): void;
  lead?: string;
  is35Style?: boolean;
}

const bodies: unknown[] = [KovInformativeSheet, KovListSheet, KovInputSheet, CalendarSheet];
const bodiesWithNewerLook: unknown[] = [KovInformativeSheet, KovListSheet];

/** Adds properties to the body that only the sheet knows. */
function prepareBody(sheet: SheetProps, close: () => void) {
  const body = Children.only(sheet.children);
  if (!bodies.includes(body.type)) throw new Error('KovBottomSheet não aceita esse tipo de componente filho');
  const given: SheetBody = {
    id: String(sheet.id),
    lead: body.props.lead ?? sheet.lead,
    dismissBottomSheet: close,
    onPressDismiss() {
      sheet.onPressDismiss?.();
      close();
    },
    notDismissable: sheet.notDismissable,
    dismissableByButton: sheet.dismissableByButton,
    closeLabel: sheet.outsidePressAccessibilityLabel,
  };
  if (sheet.is35Style && bodiesWithNewerLook.includes(body.type)) given.is35Style = true;
  return cloneElement(body, given);
}

/**
 * Which component owns the sheet with this id. Two consecutive screens may use the same id, and the first one unmounts after the
 * second one has opened its sheet.
 */
const shownBy = new Map<string, object>();

/**
 * Draws nothing in its own place. When it is shown, its body appears at the bottom of the screen and is updated with the screen.
 */
function BottomSheet(props: SheetProps) {
  const { id } = props;
  const latest = useRef(props);
  latest.current = props;
  const stackId = `sheet ${id}`;
  const close = () => KovModal.closeModal(stackId);
  const body = prepareBody(props, close);
  const [shown] = useState(() => createStore(() => ({ body })));
  useLayoutEffect(() => shown.setState({ body }));

  useEffect(() => {
    const owner = {};
    let isMounted = true;
    const isMine = (called: SheetId) => String(called) === String(id);
    function open() {
      const { notDismissable, dismissOnOutsidePress } = latest.current;
      shownBy.set(stackId, owner);
      showOnStack(stackId, <Shown body={shown} />, {
        position: 'bottom',
        backgroundTransparent: true,
        closeOnClick: dismissOnOutsidePress && !notDismissable,
        customRequestClose: notDismissable ? () => {} : undefined,
        onClosed: () => isMounted && latest.current.onDismiss?.(),
      });
    }
    EventBus.subscribe(LIRRA_CONSTANTS.BOTTOM_SHEET_SHOW, owner, (called) => isMine(called) && open());
    EventBus.subscribe(LIRRA_CONSTANTS.BOTTOM_SHEET_HIDE, owner, (called) => isMine(called) && KovModal.closeModal(stackId));
    return () => {
      isMounted = false;
      EventBus.unsubscribe(LIRRA_CONSTANTS.BOTTOM_SHEET_SHOW, owner);
      EventBus.unsubscribe(LIRRA_CONSTANTS.BOTTOM_SHEET_HIDE, owner);
      if (shownBy.get(stackId) !== owner) return;
      shownBy.delete(stackId);
      KovModal.closeModal(stackId);
    };
  }, [id, stackId, shown]);

  return null;
}

const Shown = ({ body }: { body: StoreApi<{ body: ReactElement }> }) => useStore(body, (state) => state.body);

export const KovBottomSheet = Object.assign(BottomSheet, {
  show: (id: SheetId): void => EventBus.publish(LIRRA_CONSTANTS.BOTTOM_SHEET_SHOW, id),
  hide: (id: SheetId): void => EventBus.publish(LIRRA_CONSTANTS.BOTTOM_SHEET_HIDE, id),
  Info: KovInformativeSheet,
  List: KovListSheet,
  Input: KovInputSheet,
  Calendar: CalendarSheet,
});
