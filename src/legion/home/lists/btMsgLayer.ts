import type { LegionNews } from '../../records';
import { joinLayer } from './joinLayer';

/** What has happened in the legion. */
export class btMsgLayer extends joinLayer<LegionNews> {
  initData(_news: readonly LegionNews[]): void {}
}
