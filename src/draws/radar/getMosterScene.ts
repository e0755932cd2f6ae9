import { Component, type DragonBones, type Label, type Node, type Sprite } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { tables } from '../../core/tables/tables';
import { lightStars } from '../../ui/cells/stars';
import { showGlow } from './glow';
import type { monsterStyle } from './monsterStyle';
import type { RadarFind } from './records';

/** Introduces a monster that the radar has found. */
export class getMosterScene extends Component {
  figure!: monsterStyle;
  nameLabel!: Label;
  stars!: Node;
  sp!: Sprite;
  /** The pictures of `sp`, by rarity. */
  frames: string[] = [];
  dragonBones!: DragonBones;

  private settle = (): void => {};

  /** Settles when the player has seen enough. */
  show({ MonsterId, Star }: RadarFind): Promise<void> {
    const row = tables.MonsterData[MonsterId];
    const rarity = row?.pro ?? 0;
    this.node.active = true;
    lightStars(this.stars, Star);
    this.nameLabel.text = row ? CommonData.set_lg_func(row.NameId) : '';
    this.figure.initDataPet(MonsterId);
    this.sp.image = this.frames[rarity] ?? '';
    showGlow(this.dragonBones, rarity);
    return new Promise((settle) => {
      this.settle = settle;
    });
  }

  sure(): void {
    AudioMng.running.playButton();
    this.node.active = false;
    this.settle();
  }
}
