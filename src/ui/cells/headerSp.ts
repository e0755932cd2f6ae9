import { Component, Sprite } from '#engine';
import type { HeadRecord } from '../../core/KovData/pictures';
import { showHead } from './refill';

/** Shows the head of a player on its node. */
export class headerSp extends Component {
  initPhoto(player: HeadRecord): void {
    showHead(this.node.need(Sprite), player);
  }
}
