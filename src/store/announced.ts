import type { AppAction, Dispatch, RequestName, RootState, Thunk } from './store';

/**
 * A thunk that tells the store about its request: `_START`, and `_ERROR` if it fails. The caller gets the error itself,
 * which says whether the service refused or couldn't be reached. `run` dispatches the `_SUCCESS`.
 */
export const announced =
  <Result>(
    name: RequestName,
    run: (dispatch: Dispatch, getState: () => RootState) => Promise<Result>,
  ): Thunk<Promise<Result>> =>
  async (dispatch, getState) => {
    dispatch({ type: `${name}_START` } as AppAction);
    try {
      return await run(dispatch, getState);
    } catch (error) {
      dispatch({ type: `${name}_ERROR` } as AppAction);
      throw error;
    }
  };
