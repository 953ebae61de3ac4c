import { asyncStore } from '@/platform/asyncStore';
import { reportError } from '@/platform/crashReporter';

export type StoredList<Item> = ReturnType<typeof createStoredList<Item>>;

/** A list that outlives the process. What an earlier run left on the device comes first. */
export const createStoredList = <Item>(key: string) => {
  const items: Item[] = [];
  let isSaveDue = false;

  const read = async () => {
    const left = JSON.parse((await asyncStore.get(key)) ?? '[]', reviveDate) as (Item | null)[];
    items.unshift(...left.filter((item) => item !== null));
  };
  const write = () => {
    isSaveDue = false;
    return items.length ? asyncStore.set(key, JSON.stringify(items)) : asyncStore.remove(key);
  };
  const report = (error: unknown) => reportError(`Erro ao guardar ${key}`, error);

  const ready = read().catch(report);
  let lastStep = ready;

  /** Writes the list as it will be once the write before has ended, so that a burst costs two writes. */
  const save = () => {
    if (isSaveDue) return;
    isSaveDue = true;
    lastStep = lastStep.then(write).catch(report);
  };

  return {
    items,
    ready,
    add: (item: Item) => {
      items.push(item);
      save();
    },
    changeAll: (change: (item: Item) => Item) => {
      items.splice(0, items.length, ...items.map(change));
      save();
    },
    /** Those behind `staying` others. */
    takeFirst: (count: number, staying = 0) => {
      const taken = items.splice(staying, count);
      save();
      return taken;
    },
  };
};

const DATE = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/;

const reviveDate = (_: string, value: unknown) =>
  typeof value === 'string' && DATE.test(value) ? new Date(value) : value;
