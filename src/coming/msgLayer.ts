import type { Component } from '#engine';

/** The last thing that was said, on the main menu. */
export interface msgLayer extends Component {
  initData(): void;
}
