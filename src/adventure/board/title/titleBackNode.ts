import { Component, type Label, type Sprite, scenes } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';

/** The last adventure near home. */
const LAST_NEAR = 10;

/** The title of an adventure screen, on two pictures. */
export class titleBackNode extends Component {
  /** The looks of both pictures: near home, and far away. */
  frames1: string[] = [];
  frames2: string[] = [];
  bg1!: Sprite;
  bg2!: Sprite;
  label!: Label;

  setNormalState(): void {
    this.show(0, phrase('Copy.mx'));
  }

  /** Names an adventure. */
  setCopyTitle(copyId: number): void {
    const name = tables.CopyDetailsData[copyId]?.NameId ?? 0;
    this.show(copyId > LAST_NEAR ? 1 : 0, CommonData.set_lg_func(name));
  }

  /** The parts of the ship have no use for the currencies. */
  setBoatChipTitle(): void {
    const bar = scenes.running.find('Canvas/playerInfomation/topUI');
    if (bar) bar.active = false;
    this.show(0, phrase('BoatChip.fc'));
  }

  private show(look: number, title: string): void {
    this.bg1.image = this.frames1[look] ?? '';
    this.bg2.image = this.frames2[look] ?? '';
    this.label.text = title;
  }
}
