import { log } from '#engine';
import type { ReplyRecord } from '../records';
import shapes from './shapes.json';
import { isRecord } from './Utils';

/**
 * What a value of a reply has to be: "number", "text", "boolean" or "any", the name of a record, either of these or
 * null, a list of one shape, or a record with these fields. The names of fields that can be missing end with "?".
 */
export type Shape = string | readonly Shape[] | Fields;
type Fields = { readonly [name: string]: Shape };

/**
 * Gives a value its shape, and throws where nothing can be made of it. Servers leave out what is zero or empty, so
 * a missing value stands for that; nothing stands for a record.
 */
type Read = (value?: unknown) => unknown;

interface Field {
  name: string;
  canMiss: boolean;
  read: Read;
}

export type Server = Exclude<keyof typeof shapes, 'records'>;

const OR_NULL = '|null';

const plain: Record<string, Read> = {
  number(value = 0) {
    const number = typeof value === 'string' && value ? Number(value) : value;
    if (Number.isFinite(number)) return number;
    throw new Error('no number');
  },
  text(value = '') {
    if (typeof value === 'string' || typeof value === 'number') return String(value);
    throw new Error('no text');
  },
  boolean(value = false) {
    if (typeof value === 'boolean' || typeof value === 'number') return Boolean(value);
    throw new Error('neither true nor false');
  },
};

const records = new Map<string, Read>();

/** Gives the `Data` of a server's replies the shape that their action has, and throws where that cannot be done. */
export function shaperFor(server: Server): (reply: ReplyRecord, action: number) => void {
  const fields = new Map(fieldsOf(shapes[server]).map((field) => [field.name, { ...field, name: 'Data' }]));
  return (reply, action) => {
    const field = fields.get(String(action));
    if (field) readField(reply, field);
  };
}

/** Those that can be anything need no look. */
function fieldsOf(shape: Fields): Field[] {
  return Object.entries(shape)
    .filter(([, value]) => value !== 'any')
    .map(([key, value]) => ({
      name: key.replace('?', ''),
      canMiss: key.endsWith('?'),
      read: readerFor(value),
    }));
}

function readerFor(shape: Shape): Read {
  if (typeof shape !== 'string') return isList(shape) ? listOf(readerFor(shape[0]!)) : recordWith(shape);
  if (shape.endsWith(OR_NULL)) return orNull(readerFor(shape.slice(0, -OR_NULL.length)));
  return plain[shape] ?? recordCalled(shape);
}

function isList(shape: Shape): shape is readonly Shape[] {
  return Array.isArray(shape);
}

function orNull(read: Read): Read {
  return (value = null) => (value === null ? null : read(value));
}

/** Entries that nothing can be made of are left out. */
function listOf(read: Read): Read {
  return (value = []) => {
    if (!Array.isArray(value)) throw new Error('no list');
    return value.flatMap((entry) => {
      try {
        return [read(entry)];
      } catch (error) {
        log.info('an entry of a reply could not be used', error);
        return [];
      }
    });
  };
}

/** Its reader is made when the first one comes: records can hold others of their kind. */
function recordCalled(name: string): Read {
  return (value) => {
    const read = records.get(name) ?? recordWith((shapes.records as Fields)[name] as Fields);
    records.set(name, read);
    return read(value);
  };
}

function recordWith(shape: Fields): Read {
  const fields = fieldsOf(shape);
  return (value) => {
    if (!isRecord(value)) throw new Error('no record');
    for (const field of fields) readField(value, field);
    return value;
  };
}

function readField(record: object, { name, canMiss, read }: Field): void {
  const present: unknown = Reflect.get(record, name);
  const isMissing = present === undefined || present === null;
  const value = isMissing && canMiss ? undefined : attempt(name, read, present ?? undefined);
  if (value !== present) Reflect.set(record, name, value);
}

function attempt(name: string, read: Read, value: unknown): unknown {
  try {
    return read(value);
  } catch (error) {
    throw new Error(`${name}: ${(error as Error).message}`);
  }
}
