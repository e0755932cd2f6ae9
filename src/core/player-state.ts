const beginnings: (() => void)[] = [];

/**
 * Keeps what belongs to the player: every login puts a new one in its place, in the same object. The class needs an
 * entry for each field, also for those that begin without a value.
 */
export function ofPlayer<State extends object>(Begin: new () => State): State {
  const state = new Begin();
  atLogin(() => Object.assign(state, new Begin()));
  return state;
}

export function atLogin(begin: () => void): void {
  beginnings.push(begin);
}

/** Who plays next finds nothing of the last player. */
export function forgetPlayer(): void {
  for (const begin of beginnings) begin();
}
