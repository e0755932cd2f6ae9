import type { HttpAnswer, RequestOptions } from '../host';
import { host } from './current-host';

/** The net. Settles with any answer, whatever its status; rejects where there was none. */
export const http = {
  get(url: string): Promise<HttpAnswer> {
    return host().request('GET', url);
  },
  post(url: string, body: string, options?: RequestOptions): Promise<HttpAnswer> {
    return host().request('POST', url, body, options);
  },
};
