type MouseListener = (x: number, y: number) => void;
type KeyListener = (key: string, isDown: boolean) => void;

const mouseListeners = new Set<MouseListener>();
const keyListeners = new Set<KeyListener>();

/** The mouse and the keyboard of a computer. Phones have neither, so the game itself must not need them. */
export const desk = {
  /** Calls back with each place in the world that the mouse comes to; the returned function ends that. */
  onMouseMove(listener: MouseListener): () => void {
    mouseListeners.add(listener);
    return () => mouseListeners.delete(listener);
  },
  /**
   * Calls back when a key goes down and up, but not for what is typed into a text field. Keys have their names of
   * the web's `KeyboardEvent.code`.
   */
  onKey(listener: KeyListener): () => void {
    keyListeners.add(listener);
    return () => keyListeners.delete(listener);
  },
};

export function mouseMove(x: number, y: number): void {
  for (const listener of [...mouseListeners]) listener(x, y);
}

export function pressKey(key: string, isDown: boolean): void {
  for (const listener of [...keyListeners]) listener(key, isDown);
}
