import {
  type MutationKey,
  type QueryKey,
  useIsMutating,
  useMutation,
  type UseMutationOptions,
  useQuery,
  useQueryClient,
} from '@tanstack/react-query';

/** The query key under which a shared mutation's last result is stored. */
export const keyConstructorCustomMutation = (key: unknown): QueryKey => ['CustomMutation', key];

const variablesKey = (key: unknown): QueryKey => ['CustomMutationVariables', key];
const errorKey = (key: unknown): QueryKey => ['CustomMutationError', key];
const successKey = (key: unknown): QueryKey => ['CustomMutationSuccess', key];

const useEntry = <Value>(queryKey: QueryKey) =>
  useQuery<Value | false | null>({
    queryKey,
    queryFn: () => false,
    staleTime: Infinity,
    gcTime: Infinity,
    retry: false,
  }).data || undefined;

/**
 * A mutation whose last run is visible to every screen with the same key, even after the screen that started it has closed.
 */
export const useCustomMutation = <Result, Variables, Failure = Error>(
  key: string | readonly unknown[],
  mutationFn: (variables: Variables) => Promise<Result>,
  options: Omit<UseMutationOptions<Result, Failure, Variables>, 'mutationFn' | 'mutationKey'> = {},
) => {
  const client = useQueryClient();
  const mutationKey: MutationKey = Array.isArray(key) ? key : [key];
  const data = useEntry<Result>(keyConstructorCustomMutation(key));
  const variables = useEntry<Variables>(variablesKey(key));
  const error = useEntry<Failure>(errorKey(key));
  const isSuccess = useEntry<boolean>(successKey(key)) === true;
  const isLoading = useIsMutating({ mutationKey }) > 0;

  const mutation = useMutation<Result, Failure, Variables>({
    ...options,
    mutationKey,
    mutationFn: (given) => {
      client.setQueryData(errorKey(key), null);
      client.setQueryData(variablesKey(key), given);
      client.setQueryData(successKey(key), false);
      return mutationFn(given);
    },
    onSuccess: (result, ...rest) => {
      client.setQueryData(keyConstructorCustomMutation(key), result ?? null);
      client.setQueryData(successKey(key), true);
      return options.onSuccess?.(result, ...rest);
    },
    onError: (failure, ...rest) => {
      client.setQueryData(errorKey(key), failure);
      client.setQueryData(successKey(key), false);
      return options.onError?.(failure, ...rest);
    },
  });

  const reset = () => {
    for (const entry of [keyConstructorCustomMutation, variablesKey, errorKey]) client.setQueryData(entry(key), null);
    mutation.reset();
  };

  return { ...mutation, data, variables, error, isError: Boolean(error), isSuccess, isLoading, reset };
};
