import { Component, type Label, type Sprite } from '#engine';
import type { HeadRecord } from '../../core/KovData/pictures';
import type { headerSp } from '../../ui/cells/headerSp';
import { nameWithLegion } from '../../ui/information/player-texts';
import { showVipFrame } from '../../ui/information/vip-frame';

interface Person extends HeadRecord {
  Name: string;
  AbbName?: string;
  VIPLv: number;
}

/** The head and the name of somebody, on the rows of all lists of friends. */
export class PersonCard extends Component {
  head!: headerSp;
  labelname!: Label;
  vipSprite!: Sprite;
  labelvip!: Label;

  initData(person: Person): void {
    this.head.initPhoto(person);
    this.labelname.text = nameWithLegion(person);
    showVipFrame(this.vipSprite, person.VIPLv);
    this.labelvip.text = person.VIPLv;
  }
}
