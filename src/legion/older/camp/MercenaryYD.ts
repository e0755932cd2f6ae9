import { Component } from '#engine';
import type { associationShow } from '../own/associationShow';

/** The camp: monsters of the player that others can hire, and what they have earned. */
export class MercenaryYD extends Component {
  /** Shows again when the camp closes. */
  associationShow!: associationShow;

  /** Opens the player's own page. */
  send2038(): void {}
}
