import { asyncStore } from './asyncStore';

export type StoredList<Item> = ReturnType<typeof createStoredList<Item>>;

/** A list that outlives the process. What an earlier run left on the device comes first. `tell` hears of its failures. */
export const createStoredList = <Item>(key: string, tell?: (place: string, error: unknown) => void) => {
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
  const report = (error: unknown) => tell?.(`Erro ao guardar ${key}`, error);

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
    changeAll: (change: (item: Item, index: number) => Item) => {
      items.splice(0, items.length, ...items.map(change));
      save();
    },
    /** All that are meant. */
    takeAll: (isMeant: (item: Item) => boolean) => {
      const taken = items.filter(isMeant);
      items.splice(0, items.length, ...items.filter((item) => !isMeant(item)));
      save();
      return taken;
    },
    /** Before those that have come since. */
    putBack: (taken: Item[]) => {
      items.unshift(...taken);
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
