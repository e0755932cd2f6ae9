import type { Host } from '../host';

/** The phone or tablet whose browser this is. */
export function phoneOf({
  userAgent,
  maxTouchPoints,
}: Pick<Navigator, 'userAgent' | 'maxTouchPoints'>): Host['phoneBrowser'] {
  // iPads call themselves Macs, but no Mac can be touched.
  if (/iPhone|iPad/.test(userAgent) || (/Macintosh/.test(userAgent) && maxTouchPoints > 1)) return 'ios';
  return /Android|Mobile/.test(userAgent) ? 'other' : null;
}
