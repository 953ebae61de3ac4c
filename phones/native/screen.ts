import { device, isAndroid } from './device.ts';
import { drawn, tell, type View } from './renderer.ts';
import { tapInto } from './typing.ts';

/** The text of a view, or the label that a screen reader says instead. */
export type Name = string | RegExp;

/** A view, after all views around it. */
type Path = View[];

/** The children of a view that aren't covered. The pages below the last one are drawn too. */
export const shownIn = ({ name, children }: View) =>
  (name === 'RNSScreenStack' ? children.slice(-1) : children).filter(({ props }) => props.display !== 'none');

const showing = (view: View, around: Path = []): Path[] => {
  const path = [...around, view];
  return [path, ...shownIn(view).flatMap((child) => showing(child, path))];
};

/** The layers that the system puts over the app: dialogs, and on an iPhone also pages declared as modal. */
const isLayer = ({ name, props }: View) =>
  name.endsWith('ModalHostView') || (!isAndroid && /modal/i.test(String(props.stackPresentation)));

/** Everything that a person can see and touch. */
const look = () => {
  const all = drawn.flatMap((view) => showing(view));
  const layers = all.filter((path) => isLayer(path.at(-1)!));
  // UIKit refuses a second layer over the same one, and doesn't tell the app.
  const hosts = new Set(layers.map((path) => path.slice(0, -1).findLast(isLayer)));
  if (!isAndroid && hosts.size < layers.length) device.faults.push('An iPhone shows one modal layer at a time');
  const top = layers.at(-1)?.at(-1);
  // A touch never leaves its layer, whatever view contains that layer.
  const within = (path: Path) => path.slice(path.indexOf(top!));
  return { top, visible: top ? all.filter((path) => path.includes(top)).map(within) : all };
};

export const findDialog = () => look().top;

export const uppermost = () => {
  const { top } = look();
  return top ? [top] : drawn;
};

export const isText = ({ name }: View) => /^RCT(Virtual)?Text$/.test(name);

export const textOf = ({ props, children }: View): string => String(props.text ?? children.map(textOf).join(''));

export const texts = () =>
  look()
    .visible.filter((path) => isText(path.at(-1)!) && path.filter(isText).length === 1)
    .map((path) => textOf(path.at(-1)!));

export const isField = ({ name }: View) => name.includes('TextInput');

/** TalkBack reads a field's text or example instead of its name, unless another view is its label. */
export const labelOf = (view: View) => {
  const { props } = view;
  if (!isAndroid || !isField(view) || !(props.text || props.placeholder)) return props.accessibilityLabel;
  const label = allViews(drawn).find(
    (other) => props.accessibilityLabelledBy && other.props.nativeID === props.accessibilityLabelledBy,
  );
  return label?.props.accessibilityLabel;
};

const allViews = (views: View[]): View[] => views.flatMap((view) => [view, ...allViews(view.children)]);

const isCalled = (view: View, name: Name) =>
  [labelOf(view), isText(view) ? textOf(view) : undefined].some(
    (text) => typeof text === 'string' && (typeof name === 'string' ? text === name : name.test(text)),
  );

/** The topmost view comes first. */
const find = (name: Name) =>
  look()
    .visible.filter((path) => isCalled(path.at(-1)!, name))
    .reverse();

export const shows = (name: Name) => find(name).length > 0;

const canBePressed = ({ props }: View) =>
  Boolean(props.onClick) && !(props.accessibilityState as { disabled?: boolean } | undefined)?.disabled;

/** Touches the view with that name. Returns false if it can't be pressed. */
export const press = (name: Name) => {
  const button = find(name)
    .map((path) => path.findLast(canBePressed))
    .find(Boolean);
  if (!button) return false;
  const touch = { identifier: 0, target: button.tag, pageX: 1, pageY: 1, timestamp: device.now };
  tell(button, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
  tell(button, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
  return true;
};

/** Taps into the field with that name. Returns false if there is none. */
export const tap = (name: Name, place?: number) => {
  const field = find(name)
    .map((path) => path.at(-1)!)
    .find(isField);
  if (!field) return false;
  tapInto(field, place);
  return true;
};
