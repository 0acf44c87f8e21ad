// Draws the views of a phone as HTML. A browser only colours them: their places and lines are those of the phone.
import { isInput, isSvg, isText } from './views.mjs';

const kebab = (name) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
const plain = (text) => String(text).replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);
const length = (value) => (typeof value === 'number' ? `${value}px` : value);

/** React Native gives colours as numbers that begin with the opacity. */
function colourOf(value) {
  const digits = (value >>> 0).toString(16).padStart(8, '0');
  return `#${digits.slice(2)}${digits.slice(0, 2)}`;
}

const write = (rules) =>
  Object.entries(rules)
    .map(([name, value]) => `${kebab(name)}:${/opacity|zIndex|weight/i.test(name) ? value : length(value)}`)
    .join(';');

/** Styles that mean the same in a browser. */
const SAME = /^(border\w*(Width|Radius|Style)|opacity|zIndex)$/;

const gradientOf = ({ direction, position, colorStops }) => {
  const stops = colorStops.map((stop) => `${colourOf(stop.color)} ${length(stop.position ?? '')}`);
  if (!direction) return `radial-gradient(circle at ${length(position.left)} ${length(position.top)}, ${stops})`;
  return `linear-gradient(${direction.value}deg, ${stops})`;
};
const shadowOf = ({ inset, offsetX, offsetY, blurRadius = 0, spreadDistance = 0, color }) =>
  `${inset ? 'inset ' : ''}${offsetX}px ${offsetY}px ${blurRadius}px ${spreadDistance}px ${colourOf(color)}`;
const transformOf = (step) =>
  Object.entries(step).map(([name, value]) => `${name}(${/translate|perspective/.test(name) ? length(value) : value})`);

function looksOf(props) {
  const rules = {};
  // Names of properties for all sides are shorter. They come first, so that those for one side replace them.
  const names = Object.keys(props).filter((name) => props[name] != null);
  for (const name of names.sort((one, other) => one.length - other.length)) {
    if (/^(background|border\w*)Color$/.test(name)) rules[name] = colourOf(props[name]);
    else if (SAME.test(name)) rules[name] = props[name];
  }
  const { experimental_backgroundImage: image, boxShadow, transform, overflow = 'visible' } = props;
  if (overflow !== 'visible') rules.overflow = 'hidden';
  if (image) rules.backgroundImage = image.map(gradientOf).join();
  if (boxShadow) rules.boxShadow = boxShadow.map(shadowOf).join();
  if (transform) rules.transform = transform.flatMap(transformOf).join(' ');
  return rules;
}

/** The typeface isn't exactly that of the phone, so `textLength` makes each text as wide as it would be there. */
const drawPiece = ({ text, style, size, width }, { height, baseline }) => {
  const { color = 0xff000000, fontWeight = 400, fontStyle = 'normal', textDecorationLine = 'none' } = style;
  const looks = write({ fill: colourOf(color), fontSize: size, fontWeight, fontStyle, textDecorationLine });
  return `<svg width="${width}" height="${height}"><text y="${baseline}" textLength="${width}" style="${looks}">${plain(text)}</text></svg>`;
};

const SIDES = { center: 'center', right: 'flex-end' };

/** Draws lines in the middle of the given height. */
function drawLines({ lines, height: needed }, { x, y, width, height }) {
  let top = y + (height - needed) / 2;
  const drawn = lines.map((line) => {
    const place = { left: x, top, width, justifyContent: SIDES[line.pieces[0].style.textAlign] ?? 'flex-start' };
    top += line.height;
    return `<p style="${write(place)}">${line.pieces.map((piece) => drawPiece(piece, line)).join('')}</p>`;
  });
  return drawn.join('');
}

const CAPS = ['butt', 'round', 'square'];
const JOINS = ['miter', 'round', 'bevel'];
const GEOMETRY = ['d', 'x', 'y', 'width', 'height', 'cx', 'cy', 'r', 'rx', 'ry', 'x1', 'y1', 'x2', 'y2'];
const paintOf = (paint) => (paint === null ? 'none' : paint.type === 0 ? colourOf(paint.payload) : 'currentColor');

/** Draws a part of an icon or a chart. Only what `propList` names is its own, the rest comes from around it. */
function drawShape({ viewName, props, children }) {
  const own = Object.fromEntries((props.propList ?? []).map((name) => [name, props[name]]));
  if ('fill' in own) own.fill = paintOf(own.fill);
  if ('stroke' in own) own.stroke = paintOf(own.stroke);
  if ('strokeLinecap' in own) own.strokeLinecap = CAPS[own.strokeLinecap];
  if ('strokeLinejoin' in own) own.strokeLinejoin = JOINS[own.strokeLinejoin];
  if (props.matrix) own.transform = `matrix(${props.matrix})`;
  for (const name of GEOMETRY) if (props[name] != null) own[name] = props[name];
  const attributes = Object.entries(own).map(([name, value]) => `${kebab(name)}="${plain(value)}"`);
  const tag = viewName === 'RNSVGGroup' ? 'g' : viewName.replace('RNSVG', '').toLowerCase();
  return `<${tag} ${attributes.join(' ')}>${children.map(drawShape).join('')}</${tag}>`;
}

function drawSvg({ props, children }) {
  const { minX, minY, vbWidth, vbHeight, color = 0 } = props;
  const box = vbWidth ? `viewBox="${minX} ${minY} ${vbWidth} ${vbHeight}"` : '';
  return `<svg class="icon" ${box} style="color:${colourOf(color)}">${children.map(drawShape).join('')}</svg>`;
}

const FITS = { contain: 'contain', stretch: 'fill', center: 'none' };
const drawImage = ({ source: [image], resizeMode }) =>
  `<img src="${plain(image?.uri)}" style="object-fit:${FITS[resizeMode] ?? 'cover'}">`;

function drawSwitch({ value, on = value, trackTintColor, onTintColor, tintColor }, { width, height }) {
  const track = {
    width,
    height,
    borderRadius: height,
    background: colourOf(trackTintColor ?? (on ? onTintColor : tintColor) ?? 0),
  };
  const knob = { left: on ? width - height + 2 : 2, top: 2, width: height - 4, height: height - 4, borderRadius: height };
  return `<div style="${write(track)}"><div style="${write({ ...knob, background: 'white' })}"></div></div>`;
}

/** The phone's own bars. The app only decides whether the clock is light or dark. */
function drawBars({ platform, insets }, { clock }) {
  const top = { left: 24, top: insets.top - 22, fontSize: 14, color: clock === 'light-content' ? 'white' : 'black' };
  const bottom = { width: '100%', bottom: 0, lineHeight: insets.bottom, textAlign: 'center', color: 'gray' };
  return `<div style="${write(top)}">9:41</div><div style="${write(bottom)}">${platform === 'ios' ? '━━━━━━━━' : '◁ ○ □'}</div>`;
}

/** Returns a phone's screen as HTML. */
export function drawPhone(device, { views, boxes }, bars) {
  function draw(view, origin) {
    const { viewName, props, children } = view;
    const box = boxes.get(view.tag);
    if (!box || props.activityState === 0) return '';
    const { x, y, width, height, border, offset } = box;
    const inner = { x: border.x + offset.x, y: border.y + offset.y };
    const content = () => {
      if (isInput(view) && !props.multiline) return drawLines(box.text, box.content);
      if (isText(view) || isInput(view)) return drawLines(box.text, { ...box.content, height: box.text.height });
      if (isSvg(view)) return drawSvg(view);
      if (/Image/.test(viewName)) return drawImage(props);
      if (/Switch$/.test(viewName)) return drawSwitch(props, box);
      return children.map((child) => draw(child, inner)).join('');
    };
    const rules = { left: x - origin.x, top: y - origin.y, width, height, ...looksOf(props) };
    return `<div style="${write(rules)}">${content()}</div>`;
  }
  const { width, height } = device.frame;
  const drawn = views.map((view) => draw(view, { x: 0, y: 0 })).join('');
  return `<section class="${device.platform}" style="${write({ width, height })}">${drawn}${drawBars(device, bars)}</section>`;
}
