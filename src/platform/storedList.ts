import { asyncStore } from './asyncStore';

export type StoredList<Item> = ReturnType<typeof createStoredList<Item>>;

/**
 * A list that outlives the process. Items that an earlier run left on the device come first. `tell` gets the list's errors.
 */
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

  /** Writes the list after the write before has ended. So a burst of changes costs two writes. */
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
    /** Takes all items that `isMeant` accepts. */
    takeAll: (isMeant: (item: Item) => boolean) => {
      const taken = items.filter(isMeant);
      items.splice(0, items.length, ...items.filter((item) => !isMeant(item)));
      save();
      return taken;
    },
    /** Puts the items before those that have come since. */
    putBack: (taken: Item[]) => {
      items.unshift(...taken);
      save();
    },
    /** Takes the first items behind the `staying` ones. */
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
