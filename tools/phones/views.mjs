export const isText = ({ viewName }) => viewName === 'RCTText';
export const isInput = ({ viewName }) => /TextInput/.test(viewName);
export const isScroll = ({ viewName }) => /ScrollView$/.test(viewName);
/** Icons and charts. */
export const isSvg = ({ viewName }) => /SvgView/.test(viewName);

export const isHidden = ({ props }) =>
  props.display === 'none' || props.importantForAccessibility === 'no-hide-descendants' || props.accessibilityElementsHidden;

/** Enabled buttons and everything else that reacts to a press. */
export const isPressable = ({ props }) => Boolean(props.onClick) && !props.accessibilityState?.disabled;

/** As customers read it: without line breaks, and without the characters that only keep a line together. */
const plain = (text) => text.replaceAll('\u2060', '').replace(/\s/g, ' ');
/** Without hidden views, such as the home under another screen. */
function textOf({ viewName, props, children }) {
  if (viewName === 'RCTRawText') return props.text;
  return children
    .filter((view) => !isHidden(view))
    .map(textOf)
    .join('');
}
/** Screen readers may call a view something other than the text in it, for example "ENTRAR" instead of "Entrar". */
export const labelsOf = (view) =>
  [view.props.accessibilityLabel, textOf(view), view.props.placeholder].filter((text) => text).map((text) => plain(text));
