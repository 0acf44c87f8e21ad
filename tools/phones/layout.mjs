// Lays out native views as phones do, with React Native's own engine.
import Yoga, {
  Align,
  Direction,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  MeasureMode,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout';
import { createTexts } from './text.mjs';
import { isInput, isSvg, isText } from './views.mjs';

/** Pixels for each unit of length. Phones round everything to whole pixels. */
export const SCALE = 3;

const WORDS = {
  flexDirection: FlexDirection,
  flexWrap: Wrap,
  justifyContent: Justify,
  alignItems: Align,
  alignSelf: Align,
  alignContent: Align,
  position: PositionType,
  display: Display,
  overflow: Overflow,
};
const LENGTHS = /^((min|max)?(Width|Height)|flex(Basis|Grow|Shrink)?|aspectRatio)$/i;
const GAPS = { gap: Gutter.All, rowGap: Gutter.Row, columnGap: Gutter.Column };
const SIDES = /^(margin|padding|border)(Top|Right|Bottom|Left|Start|End|Horizontal|Vertical|)(Width)?$/;
const POSITIONS = /^(inset|top|right|bottom|left|start|end)$/;

const capital = (name) => name[0].toUpperCase() + name.slice(1);

function setStyle(node, name, value) {
  if (WORDS[name]) {
    const word = value.split('-').map(capital).join('');
    node[name === 'position' ? 'setPositionType' : `set${capital(name)}`](WORDS[name][word]);
  } else if (LENGTHS.test(name)) node[`set${capital(name)}`](value);
  else if (name in GAPS) node.setGap(GAPS[name], value);
  else if (POSITIONS.test(name)) node.setPosition(Edge[name === 'inset' ? 'All' : capital(name)], value);
  else if (SIDES.test(name)) {
    const [, kind, side] = SIDES.exec(name);
    node[`set${capital(kind)}`](Edge[side || 'All'], value);
  }
}

/** The space that Android leaves around the text of an input, unless the app decides otherwise. */
const ANDROID_INPUT = { paddingHorizontal: 4, paddingVertical: 10.5 };

/** React Native's own engine is newer than its package, and treats these styles as if they were written in this way. */
function styleOf({ viewName, props }) {
  const style = { ...(viewName === 'AndroidTextInput' && ANDROID_INPUT), ...props };
  if (style.alignContent === 'center') style.alignItems = 'center';
  if (style.width < style.minWidth) style.width = style.minWidth;
  if (style.height < style.minHeight) style.height = style.minHeight;
  return style;
}

const SWITCH = { AndroidSwitch: { width: 47, height: 27 }, RCTSwitch: { width: 51, height: 31 } };

/** What a text or an input shows. An input is as large as what has been typed, or as its hint. */
const paragraphOf = (view) => {
  if (isText(view)) return view;
  const { text: typed, secureTextEntry, placeholder, placeholderTextColor } = view.props;
  const text = secureTextEntry ? typed?.replace(/./g, '•') : typed;
  const props = { ...view.props, numberOfLines: view.props.multiline ? 0 : 1, ...(!text && { color: placeholderTextColor }) };
  return { viewName: 'RCTText', props, children: [{ viewName: 'RCTRawText', props: { text: text || placeholder || ' ' } }] };
};

/** Returns a function that tells where each view of a phone is. */
export function createLayout(device) {
  const texts = createTexts(device);
  const config = Yoga.Config.create();
  config.setPointScaleFactor(SCALE);
  // React Native keeps some old faults of its engine.
  config.setErrata(Errata.All);

  const most = (mode, size) => (mode === MeasureMode.Undefined ? Number.POSITIVE_INFINITY : size);
  const measure = (paragraph) => (width, widthMode, height, heightMode) => {
    const needed = texts.layOut(paragraph, most(widthMode, width));
    return { width: Math.min(needed.width, most(widthMode, width)), height: Math.min(needed.height, most(heightMode, height)) };
  };

  const insertAll = (node, views, ...more) => {
    for (const [at, view] of views.entries()) node.insertChild(build(view, ...more), at);
  };

  /** Texts next to each other can be aligned at their first line. The engine's package only knows such a line from a view. */
  function insertWithBaseline(node, paragraph) {
    const [line, text] = [Yoga.Node.create(config), Yoga.Node.create(config)];
    const { baseline } = texts.layOut(paragraph, Number.POSITIVE_INFINITY).lines[0];
    line.setHeight(baseline);
    line.setMargin(Edge.Bottom, -baseline);
    line.setIsReferenceBaseline(true);
    text.setMeasureFunc(measure(paragraph));
    node.insertChild(line, 0);
    node.insertChild(text, 1);
  }

  function build(view, nodes, hasBaseline) {
    const node = Yoga.Node.create(config);
    nodes.set(view.tag, node);
    for (const [name, value] of Object.entries(styleOf(view))) if (value != null) setStyle(node, name, value);
    if (isText(view) && hasBaseline) insertWithBaseline(node, view);
    else if (isText(view) || isInput(view)) node.setMeasureFunc(measure(paragraphOf(view)));
    else if (SWITCH[view.viewName]) node.setMeasureFunc(() => SWITCH[view.viewName]);
    else if (!isSvg(view)) insertAll(node, view.children, nodes, hasBaseline || view.props.alignItems === 'baseline');
    return node;
  }

  /** Where a view's text is, inside of its border. */
  function contentOf(node, { width, height }) {
    const [left, top, right, bottom] = [Edge.Left, Edge.Top, Edge.Right, Edge.Bottom];
    const used = (...edges) => edges.reduce((sum, edge) => sum + node.getComputedPadding(edge) + node.getComputedBorder(edge), 0);
    return {
      x: node.getComputedPadding(left),
      y: node.getComputedPadding(top),
      width: width - used(left, right),
      height: height - used(top, bottom),
    };
  }

  /** Returns the box of each view by its tag: where it is in its parent and on the screen, and the lines of its text. */
  return (roots, offsets) => {
    const [nodes, boxes] = [new Map(), new Map()];
    const all = Yoga.Node.create(config);
    insertAll(all, roots, nodes);
    all.calculateLayout(device.frame.width, device.frame.height, Direction.LTR);

    function read(view, parentX, parentY) {
      const node = nodes.get(view.tag);
      if (!node || node.getDisplay() === Display.None) return;
      const { left: x, top: y, width, height } = node.getComputedLayout();
      const [pageX, pageY] = [parentX + x + moved(view, 'translateX'), parentY + y + moved(view, 'translateY')];
      const offset = offsets.get(view.tag) ?? view.props.contentOffset ?? { x: 0, y: 0 };
      const border = { x: node.getComputedBorder(Edge.Left), y: node.getComputedBorder(Edge.Top) };
      const box = { x, y, width, height, pageX, pageY, offset, border };
      if (isText(view) || isInput(view)) {
        box.content = contentOf(node, box);
        box.text = texts.layOut(paragraphOf(view), box.content.width);
      }
      boxes.set(view.tag, box);
      for (const child of view.children) read(child, pageX - offset.x, pageY - offset.y);
    }
    for (const view of roots) read(view, 0, 0);
    all.freeRecursive();
    return boxes;
  };
}

/** How far a view is moved from its place, for example while it slides in. */
const moved = ({ props }, direction) =>
  [props.transform ?? []].flat().reduce((sum, step) => sum + (Number(step[direction]) || 0), 0);
