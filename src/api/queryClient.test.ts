import { type QueryKey, QueryObserver } from '@tanstack/react-query';

import { lookAgain, queryClient, renew } from './queryClient';

/** Shows a query. The test decides when its answers come. */
const show = (queryKey: QueryKey) => {
  const answers: ((data: string) => void)[] = [];
  const observer = new QueryObserver(queryClient, {
    queryKey,
    queryFn: () => new Promise<string>((answer) => answers.push(answer)),
  });
  const close = observer.subscribe(() => undefined);
  const answer = async (request: number, data: string) => {
    answers[request]!(data);
    await new Promise(setImmediate);
  };
  return { answers, answer, close, read: () => observer.getCurrentResult() };
};

it('asks anew for what has changed, also while the first request is under way', async () => {
  const { answers, answer, read, close } = show(['orders', 'aberta']);
  void renew(['orders']);
  expect(answers).toHaveLength(2);
  await answer(0, 'former');
  expect(read()).toMatchObject({ data: undefined, isLoading: true });
  await answer(1, 'new');
  expect(read().data).toBe('new');
  void renew(['orders']);
  expect(answers).toHaveLength(3);
  close();
});

it('is content with a first request where nothing need have changed', async () => {
  const { answers, answer, close } = show(['orders', 'outra']);
  void lookAgain(['orders']);
  expect(answers).toHaveLength(1);
  await answer(0, 'there');
  void lookAgain(['orders']);
  expect(answers).toHaveLength(2);
  close();
});
