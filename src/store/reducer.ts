type Action = { type: string };

/** A reducer from a table: the change that each action type makes. Any other action leaves the state as it is. */
export const reducerOf =
  <State, Actions extends Action>(
    initial: State,
    changes: { [Type in Actions['type']]?: (state: State, action: Extract<Actions, { type: Type }>) => State },
  ) =>
  (state: State = initial, action: Action): State => {
    const change = changes[action.type as Actions['type']];
    return change ? change(state, action as never) : state;
  };
