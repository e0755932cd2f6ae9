import { Component, type Label, type ProgressBar } from '#engine';

/** A bar that fills up, with a line of text that says what it waits for. */
export class Loading extends Component {
  progressBar!: ProgressBar;
  detailLabel!: Label;

  setPer(percent: number): void {
    this.progressBar.progress = percent / 100;
  }
}
