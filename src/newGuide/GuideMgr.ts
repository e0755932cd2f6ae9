import { Component, scenes } from '#engine';
import { CommonData } from '../core/CommonData';
import { Scut } from '../core/net/Scut';

declare module '../core/records' {
  interface GameReplies {
    2162: { CurBigStep: number; CurSmallStep: number };
  }
}

/** The position that stands for a tutorial that is over. */
const OVER = { big: 50, small: 1 };

/** Leads new players through their first steps. Its node goes on from scene to scene. */
export class GuideMgr extends Component {
  private static live: GuideMgr | null = null;

  static get ins(): GuideMgr | null {
    return GuideMgr.live;
  }

  override onLoad(): void {
    GuideMgr.live = this;
    scenes.keep(this.node);
  }

  /** Begins at a position, unless `need` is 0. There are no steps to show yet. */
  startBySection(_big: number, _small: number, _need: number): void {}

  endGuide(): void {
    if (CommonData._playerInfo) CommonData._playerInfo.GuideId = 0;
  }

  /** Has the server take note that the player wants no tutorial. */
  skipGuide(): void {
    Scut.events.add(2162, () => {
      CommonData._isNeedGuid = false;
      CommonData.updateGuid(OVER.big, OVER.small);
      this.endGuide();
    });
    Scut.send({ ActionId: 2162, BigId: CommonData._guidBig, SmallId: CommonData._guidSmall });
  }
}
