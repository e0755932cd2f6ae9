import type { Label, Node, RichText, Sprite } from '#engine';
import { CommonData } from '../core/CommonData';
import { KovData } from '../core/KovData';
import { tables } from '../core/tables/tables';
import { phrase } from '../texts/phrases';
import { LayerCommon } from '../ui/boxes/LayerCommon';

declare module '../core/panels' {
  interface Panels {
    Openinfo: Openinfo;
  }
}

/** What a feature is about, and what opens it. */
export class Openinfo extends LayerCommon {
  titleLabel!: Label;
  desLabel!: RichText;
  header!: Sprite;
  levelLimit!: Label;
  /** The stage to win first, with the words before it. */
  passLabel!: Label;
  passLabelNode!: Node;

  init(rowid: number): void {
    const feature = tables.MainOpenData[rowid];
    if (!feature) return;
    this.node.active = true;
    this.titleLabel.text = CommonData.set_lg_func(feature.nameid);
    this.desLabel.text = CommonData.set_lg_func(feature.desid);
    KovData._set_loader_photo(this.header, `LevelActivity/Icon/${feature.icon}`);
    this.levelLimit.text = CommonData.replaceStr(phrase('ChatRoom.ts25'), feature.openlev);
    const stage = tables.newStageCopyDetailData[feature.mapid];
    this.passLabelNode.active = stage !== undefined;
    this.passLabel.node.active = stage !== undefined;
    if (stage) this.passLabel.text = CommonData.nameOf(stage);
  }
}
