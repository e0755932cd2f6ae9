import { Component } from '#engine';
import type { TeamState } from '../records';

/** The buttons over the war map, and what the teams do that gather. */
export class btUIScene extends Component {
  showLeftBtns(_reply: { TeamItems: TeamState[] }): void {}
}
