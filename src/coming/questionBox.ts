declare module '../core/panels' {
  interface Panels {
    /** Gives the question and the number of the chosen answer, or null without one. */
    questionBox: { initData(): Promise<{ question: number; answer: string } | null> };
  }
}

export {};
