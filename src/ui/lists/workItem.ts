import type { Label } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import type { TextId } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import { BoxRow } from './BoxRow';
import type { LaborEntry, SlaveWorkSelectBox } from './SlaveWorkSelectBox';

declare module '../../core/tables/rows' {
  interface Tables {
    slaves: LaborRow;
  }
}

/** A kind of work that a captive can be given. */
interface LaborRow {
  id: number;
  /** The captive's level that it takes. */
  level: number;
  /** Its name. */
  DesId: TextId;
  /** Minutes that it lasts. */
  time: number;
}

/** A kind of work, with a button that chooses it. */
export class workItem extends BoxRow<LaborEntry> {
  titleLabel!: Label;
  box!: SlaveWorkSelectBox;

  override initData({ Id }: LaborEntry): void {
    this.titleLabel.text = CommonData.set_lg_func(tables.slaves[Id]?.DesId ?? 0);
  }

  click_ok_btn(): void {
    AudioMng.running.playButton();
    this.box.choose(this.data);
  }
}
