/** Where log lines go. Tests read them; the hosts print them. */
export interface LogSink {
  info(...values: unknown[]): void;
  error(...values: unknown[]): void;
}

const silent: LogSink = { info() {}, error() {} };

let sink: LogSink = silent;

export function logTo(next: LogSink): void {
  sink = next;
}

export const log = {
  info(...values: unknown[]): void {
    sink.info(...values);
  },
  error(...values: unknown[]): void {
    sink.error(...values);
  },
};
