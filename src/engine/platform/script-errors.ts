type Listener = (file: string, line: number, message: string) => void;

let tell: Listener = () => {};

/** Calls back for every error that no code has caught, in place of an earlier listener. */
export function onScriptError(listener: Listener): void {
  tell = listener;
}

/** Told by the hosts. */
export function reportScriptError(...error: Parameters<Listener>): void {
  tell(...error);
}
