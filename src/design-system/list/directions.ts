/** A scrolling direction, with the CSS properties that belong to it. */
export interface Direction {
  /** -1 if the first row is at the bottom or at the right. */
  forward: 1 | -1;
  size: 'height' | 'width';
  /** The side on which the rows start. */
  edge: 'top' | 'bottom' | 'left' | 'right';
  scroll: 'top' | 'left';
  /** Margin before a row, and padding after its content. */
  before: 'marginTop' | 'marginBottom' | 'marginLeft' | 'marginRight';
  after: 'paddingTop' | 'paddingBottom' | 'paddingLeft' | 'paddingRight';
  rows: React.CSSProperties;
  row: React.CSSProperties;
}

// Browsers lay out a long block faster than a long flexbox.
const vertical = {
  size: 'height',
  scroll: 'top',
  rows: { display: 'flow-root' },
  row: { display: 'flex', flexDirection: 'column' },
} as const;
const horizontal = { size: 'width', scroll: 'left', rows: { display: 'flex' }, row: { display: 'flex', flexShrink: 0 } } as const;

const directions = {
  down: { ...vertical, forward: 1, edge: 'top', before: 'marginTop', after: 'paddingBottom' },
  up: { ...vertical, forward: -1, edge: 'bottom', before: 'marginBottom', after: 'paddingTop' },
  right: { ...horizontal, forward: 1, edge: 'left', before: 'marginLeft', after: 'paddingRight' },
  left: { ...horizontal, forward: -1, edge: 'right', before: 'marginRight', after: 'paddingLeft' },
} satisfies Record<string, Direction>;

export function directionOf(isHorizontal?: boolean | null, isInverted?: boolean | null): Direction {
  if (isHorizontal) return isInverted ? directions.left : directions.right;
  return isInverted ? directions.up : directions.down;
}
