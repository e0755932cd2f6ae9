import { type Label, scenes } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import { tables } from '../../core/tables/tables';
import { BoxRow } from './BoxRow';
import type { LaborEntry } from './SlaveWorkSelectBox';

/** A kind of work, with a button that chooses it. */
export class workItem extends BoxRow<LaborEntry> {
  titleLabel!: Label;

  override initData({ Id }: LaborEntry): void {
    this.titleLabel.text = CommonData.set_lg_func(tables.slaves[Id]?.DesId ?? 0);
  }

  click_ok_btn(): void {
    scenes.running.at('Game', AudioMng).playButton();
    const { UserId, Id } = this.data;
    Scut.send({ ActionId: 2030, Id: UserId, Work: Id });
  }
}
