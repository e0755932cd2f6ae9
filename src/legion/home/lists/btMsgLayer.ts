import type { Node } from '#engine';
import type { LegionNews } from '../../records';
import { joinLayer } from './joinLayer';

/** What has happened in the legion. */
export class btMsgLayer extends joinLayer<LegionNews> {
  /** Shows when nothing has. */
  nothing!: Node;

  initData(news: readonly LegionNews[]): void {
    this.nothing.active = news.length === 0;
    this.setAllMonster(news);
  }
}
