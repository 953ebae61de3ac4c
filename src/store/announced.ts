import type { Dispatch, Thunk } from './store';

/**
 * A thunk that tells the store how its request goes: `_START`, and `_ERROR` where it fails. The caller gets the error
 * itself, which says whether the service refused or couldn't be reached; `run` dispatches the `_SUCCESS`.
 */
export const announced =
  <Result>(name: string, run: (dispatch: Dispatch) => Promise<Result>): Thunk<Promise<Result>> =>
  async (dispatch) => {
    dispatch({ type: `${name}_START` });
    try {
      return await run(dispatch);
    } catch (error) {
      dispatch({ type: `${name}_ERROR` });
      throw error;
    }
  };
