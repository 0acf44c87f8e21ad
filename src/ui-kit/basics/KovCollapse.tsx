/*
 * Provides a collapsible block in three parts that are combined by nesting. `KovCollapse` owns the
 * open state and shares it through a context; the header reads it and toggles it, and the body
 * reads it to decide whether to render. Header and body can therefore sit at any depth inside the
 * block.
 */
import { createContext, useContext, useState } from 'react';
import { View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovIcon } from './KovIcon';

interface KovCollapseProps extends Box {
  /** Only the initial state: afterwards the component keeps its own. */
  isCollapsed?: boolean;
  /** If false, the header looks the same when it is open. */
  highlightOnExpand?: boolean;
}

/**
 * Outside a `KovCollapse` these defaults apply: a header looks closed and does nothing when
 * tapped, and a body renders nothing.
 */
const Collapse = createContext({ isOpen: false, isHighlighted: false, toggle() {} });

const KovCollapseStyles = createStyles((tokens) => ({
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingRight: tokens.SizeSpaceRegular },
  highlighted: { backgroundColor: tokens.ColorBackgroundHighlightSoft },
  content: { flex: 1 },
}));

/** Tapping the `KovCollapseHeader` shows or hides the `KovCollapseBody`. */
export function KovCollapse({ isCollapsed = true, highlightOnExpand = true, style, children, ...props }: KovCollapseProps) {
  // The prop is negative and the state positive. Since `useState` reads its argument only on the
  // first render, a later change of `isCollapsed` has no effect.
  const [isOpen, setIsOpen] = useState(!isCollapsed);
  const toggle = () => setIsOpen(!isOpen);
  return (
    <View {...a11y(props)} style={style}>
      <Collapse value={{ isOpen, isHighlighted: isOpen && highlightOnExpand, toggle }}>{children}</Collapse>
    </View>
  );
}

/**
 * `accessibilityState` and `onPress` follow the spread, so a caller's props can't disconnect the
 * header from the block. The caller's `style` comes last and can override the highlight.
 */
export function KovCollapseHeader({ style, children, ...props }: Box) {
  const { isOpen, isHighlighted, toggle } = useContext(Collapse);
  const styles = useStyles(KovCollapseStyles);
  return (
    <PressArea
      {...props}
      accessibilityState={{ expanded: isOpen }}
      onPress={toggle}
      style={[styles.header, isHighlighted && styles.highlighted, style]}
    >
      <View style={styles.content}>{children}</View>
      <KovIcon secondary name={isOpen ? 'chevron-up' : 'chevron-down'} />
    </PressArea>
  );
}

/**
 * A closed body is removed and not just hidden, so components inside it lose their state and start
 * afresh at the next opening.
 */
export function KovCollapseBody({ style, children, ...props }: Box) {
  const { isOpen } = useContext(Collapse);
  return isOpen ? (
    <View {...a11y(props)} style={style}>
      {children}
    </View>
  ) : null;
}
