import type { Label, ProgressBar } from '#engine';

/** Shows how much of something is there; where nothing more is needed, the end has been reached. */
export function showProgress(bar: ProgressBar, label: Label, held: number, needed: number): void {
  bar.progress = needed > 0 ? held / needed : 1;
  label.text = needed > 0 ? `${held}/${needed}` : 'MAX';
}
