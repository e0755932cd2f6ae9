/** Of several requests for the same thing the last one counts, in whichever order their replies come. */
export class Latest {
  private newest = 0;

  /** Begins one. The answer tells at any time whether it still counts. */
  begin(): () => boolean {
    this.forget();
    const { newest } = this;
    return () => newest === this.newest;
  }

  /** None of them counts any more: the player has turned to something else. */
  forget(): void {
    this.newest += 1;
  }
}
