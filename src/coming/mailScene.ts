/**
 * Types mailScene in Panels; its initData is handed no mail by the caller.
 */
declare module '../core/panels' {
  interface Panels {
    mailScene: { initData(): void };
  }
}

export {};
