/**
 * Types huodLayer in Panels; its time is a text and may be left out.
 */
declare module '../core/panels' {
  interface Panels {
    huodLayer: { initData(time?: string): void };
  }
}

/**
 * Makes the file a module, which the block above needs to merge into Panels.
 */
export {};
