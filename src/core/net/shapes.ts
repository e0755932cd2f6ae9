import { log } from '#engine';
import shapes from './shapes.json';
import { isRecord } from './Utils';

/**
 * What a value of a reply has to be: "number", "text", "boolean" or "any", the name of a record, a list with the shape of
 * its entries, or a record with these fields. The names of fields that can be missing end with "?". Of several shapes in
 * a list the first one counts that the value can have.
 */
export type Shape = string | readonly Shape[] | Fields;
type Fields = { readonly [name: string]: Shape };

/**
 * Gives a value its shape, and throws where nothing can be made of it. Servers leave out what is zero or empty, so
 * nothing stands for that; but it cannot stand for a record.
 */
type Read = (value: unknown) => unknown;

export type Server = Exclude<keyof typeof shapes, 'records'>;

const CAN_MISS = '?';

const plain: Record<string, Read> = {
  number(value) {
    if (isMissing(value)) return 0;
    const number = typeof value === 'object' ? Number.NaN : Number(value);
    if (Number.isFinite(number)) return number;
    throw new Error('no number');
  },
  text(value) {
    if (isMissing(value)) return '';
    if (typeof value === 'string' || typeof value === 'number') return String(value);
    throw new Error('no text');
  },
  // As numbers can, it may come as text.
  boolean: (value) => Boolean(value) && !/^(0|false)$/i.test(String(value)),
  any: (value) => value,
};

/** Made when the first record of their kind comes, since that can hold others. */
const records = new Map<string, Read>();

const standIns = new Map<string, unknown>();

/** This stands for a record of its kind that a reply has to hold, but which the server has left out, or empty. */
export function letStandIn(name: string, record: unknown): void {
  standIns.set(name, record);
}

/** Gives the data of a server's replies the shape that their action has, and throws where that cannot be done. */
export function shaperFor(server: Server): (action: number, data: unknown) => unknown {
  const actions = new Map(readersOf(shapes[server], dispensable));
  return (action, data) => {
    const read = actions.get(String(action));
    return read ? read(data) : data;
  };
}

function readersOf(fields: Fields, canMiss = optional): [name: string, Read][] {
  return Object.entries(fields).map(([name, shape]) => {
    const read = readerFor(shape);
    return name.endsWith(CAN_MISS) ? [name.slice(0, -1), canMiss(read, shape)] : [name, read];
  });
}

function readerFor(shape: Shape): Read {
  if (typeof shape === 'string') return plain[shape] ?? recordCalled(shape);
  if (!isList(shape)) return recordWith(shape);
  const reads = shape.map(readerFor);
  return reads.length > 1 ? firstOf(reads) : listOf(reads[0]!);
}

function isList(shape: Shape): shape is readonly Shape[] {
  return Array.isArray(shape);
}

function isMissing(value: unknown): value is null | undefined {
  return value === undefined || value === null;
}

/** Servers may write a list without entries as they write a record without fields, and the other way round. */
function isEmpty(value: unknown): boolean {
  return isMissing(value) || (typeof value === 'object' && Object.keys(value).length === 0);
}

/** A list without entries tells that there are none any more; a record without fields tells nothing. */
function optional(read: Read, shape: Shape): Read {
  const isNone = isList(shape) ? isMissing : isEmpty;
  return (value) => (isNone(value) ? undefined : read(value));
}

/** Of replies that nobody may read: then the server can say in them what it likes. */
function dispensable(read: Read): Read {
  return (value) => {
    try {
      return isEmpty(value) ? undefined : read(value);
    } catch (error) {
      log.info('a reply that may be missing could not be used', error);
      return undefined;
    }
  };
}

function firstOf(reads: readonly Read[]): Read {
  return (value) => {
    let why: unknown;
    for (const read of reads) {
      try {
        return read(value);
      } catch (error) {
        why = error;
      }
    }
    throw why;
  };
}

/** Entries that nothing can be made of are left out. */
function listOf(read: Read): Read {
  return (value) => {
    if (isEmpty(value)) return [];
    if (!Array.isArray(value)) throw new Error('no list');
    const entries: unknown[] = [];
    for (const entry of value) {
      try {
        entries.push(read(entry));
      } catch (error) {
        log.info('an entry of a reply could not be used', error);
      }
    }
    return entries;
  };
}

function recordCalled(name: string): Read {
  return (value) => {
    const read = records.get(name) ?? recordWith((shapes.records as Record<string, Fields>)[name]!);
    records.set(name, read);
    const standIn = standIns.get(name);
    return read(standIn && isEmpty(value) ? standIn : value);
  };
}

function recordWith(shape: Fields): Read {
  const fields = readersOf(shape);
  const canBeEmpty = Object.entries(shape).every(
    ([name, field]) => name.endsWith(CAN_MISS) || field === 'boolean' || field === 'PlayerRecord',
  );
  return (value) => {
    // Where nothing has to be told but what is new, a server may leave out the whole record.
    const record = canBeEmpty && isEmpty(value) ? {} : value;
    if (!isRecord(record)) throw new Error('no record');
    let at = '';
    try {
      for (const [name, read] of fields) {
        at = name;
        const shaped = read(record[name]);
        // Records are laid over others, where what is missing changes nothing.
        if (shaped === undefined) delete record[name];
        else record[name] = shaped;
      }
    } catch (error) {
      throw new Error(`${at}: ${(error as Error).message}`);
    }
    return record;
  };
}
