declare module '../core/panels' {
  interface Panels {
    /** The player gives himself another name. */
    changeName: { initData(page: { set_NickName(name: string): void }): void };
  }
}

export {};
