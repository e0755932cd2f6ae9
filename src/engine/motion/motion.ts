/** Moves all tweens and clips on. */
export function advanceMotion(_seconds: number): void {}
