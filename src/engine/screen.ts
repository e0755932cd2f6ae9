/** The design's size in units. A window shows at least this much. */
const WIDTH = 960;
const HEIGHT = 640;

type ResizeListener = () => void;

let width = WIDTH;
let height = HEIGHT;
const listeners = new Set<ResizeListener>();

/** How much of the world the window shows: the height always fits, narrow windows fit the width. */
export const screen = {
  get width(): number {
    return width;
  },
  get height(): number {
    return height;
  },
  /** Calls back at every change; the returned function ends that. */
  onResize(listener: ResizeListener): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

/** How many pixels a unit takes in a window. */
export function windowScale(windowWidth: number, windowHeight: number): number {
  return Math.min(windowWidth / WIDTH, windowHeight / HEIGHT);
}

/** The window has this shape now. Gives the window's pixels per unit. */
export function fitScreen(windowWidth: number, windowHeight: number): number {
  const scale = windowScale(windowWidth, windowHeight);
  width = windowWidth / scale;
  height = windowHeight / scale;
  for (const listener of [...listeners]) listener();
  return scale;
}
