import type { RequestRecord } from '../records';
import { md5 } from './md5';

export { md5 };

export function parseJson(text: string): unknown {
  return JSON.parse(text);
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** Lists and records travel in a field as this text. */
export function serializeJson(value: unknown): string {
  return JSON.stringify(value);
}

/** What players type goes through this before it goes into a field. */
export function encodeUtf8(text: string): string {
  return canTravel(text) ? encodeURIComponent(text) : text;
}

/** No server could read half an emoji, which is left where a text was cut. */
export function canTravel(text: string): boolean {
  return !/\p{Surrogate}/u.test(text);
}

/** Copies the values that are there from one record into another. */
export function extend<Target extends object, Values extends object>(
  target: Target,
  values: Values,
): Target & Values {
  const given = Object.entries(values).filter(([, value]) => value !== undefined);
  return Object.assign(target, Object.fromEntries(given) as Values);
}

/** The fields as one text. What is neither text, number nor boolean is left out. */
export function urlEncode(record: RequestRecord): string {
  const fields: string[] = [];
  for (const [name, value] of Object.entries(record)) {
    // A bare "&" would begin another field.
    if (typeof value === 'string') fields.push(`${name}=${value.replaceAll('&', '%26')}`);
    else if (typeof value === 'number' || typeof value === 'boolean') fields.push(`${name}=${value}`);
  }
  return fields.join('&');
}

/** Adds the digest by which a server knows that the fields come from its client. */
export function sign(fields: string, key: string): string {
  return `${fields}&sign=${md5(fields + key)}`;
}

/** The body of a request. */
export function buildPack(record: RequestRecord, key: string): string {
  return `?d=${encodeURIComponent(sign(urlEncode(record), key))}`;
}
