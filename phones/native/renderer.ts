import { run } from './device.ts';

/** An element that React draws on the phone. */
export type View = {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  children: View[];
  parent?: View;
  /** React's own object for this view. */
  fiber: unknown;
};

export let drawn: View[] = [];

type Dispatch = (fiber: unknown, event: string, details: object) => void;
let dispatch: Dispatch;

/** Tells React about an event on a view. */
export const tell = (view: View, event: string, details: object = {}) =>
  run(() => dispatch(view.fiber, event, { target: view.tag, ...details }));

/** What views do by themselves when they are created, by the views' names. */
export const ownDeeds: Record<string, (view: View) => unknown> = {};

/** The commands that the app can give a view, by their names. Other commands have no effect that could be seen here. */
export const commands: Record<string, (view: View, ...details: never[]) => unknown> = {};

/** A drawn view never changes. A copy replaces it. */
const copy = (view: View, props: object | null, children: View[]): View => ({
  ...view,
  props: { ...view.props, ...props },
  children,
});

/** The functions from React Native's `FabricUIManager.js`, but only those that it uses. */
export const fabric = {
  createNode: (tag: number, name: string, _root: number, props: View['props'] | null, fiber: unknown) => {
    const view: View = { tag, name, props: props ?? {}, children: [], fiber };
    void ownDeeds[name]?.(view);
    return view;
  },
  cloneNodeWithNewProps: (view: View, props: object) => copy(view, props, view.children),
  cloneNodeWithNewChildren: (view: View) => copy(view, null, []),
  cloneNodeWithNewChildrenAndProps: (view: View, props: object) => copy(view, props, []),
  appendChild: (view: View, child: View) => {
    view.children.push(child);
    child.parent = view;
  },
  createChildSet: (): View[] => [],
  appendChildToSet: (set: View[], child: View) => set.push(child),
  completeRoot: (_root: number, set: View[]) => {
    drawn = set;
  },
  registerEventHandler: (handler: Dispatch) => {
    dispatch = handler;
  },
  dispatchCommand: (view: View, command: string, details: never[]) => void commands[command]?.(view, ...details),
  setIsJSResponder: () => {},
};
