/**
 * Types a panel whose key in Panels is rankingScene, unlike the file's name.
 */
declare module '../core/panels' {
  interface Panels {
    rankingScene: { initData(): void };
  }
}

export {};
