import { run } from './device.ts';

/** What React has the phone draw. */
export type View = {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  children: View[];
  parent?: View;
  /** React's own side of it. */
  fiber: unknown;
};

export let drawn: View[] = [];

type Dispatch = (fiber: unknown, event: string, details: object) => void;
let dispatch: Dispatch;

/** Tells React what happened to a view. */
export const tell = (view: View, event: string, details: object = {}) =>
  run(() => dispatch(view.fiber, event, { target: view.tag, ...details }));

/** What views do by themselves once they are there, by their names. */
export const ownDeeds: Record<string, (view: View) => unknown> = {};

/** What the app can tell a view to do, by the names of that. The others nobody could see here. */
export const commands: Record<string, (view: View, ...details: never[]) => unknown> = {};

/** What is drawn never changes: another takes its place. */
const copy = (view: View, props: object | null, children: View[]): View => ({
  ...view,
  props: { ...view.props, ...props },
  children,
});

/** As far as React Native uses what its `FabricUIManager.js` lists. */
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
