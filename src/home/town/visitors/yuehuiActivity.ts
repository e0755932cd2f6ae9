import { CommonData } from '../../../core/CommonData';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';

declare module '../../../core/panels' {
  interface Panels {
    yuehuiActivity: yuehuiActivity;
  }
}

/** The player level from which friends go on dates, and where they do: the second page of the friends. */
const LEVEL = 8;
const DATES = 2;

/** Invites the player to go on a date with his friends. */
export class yuehuiActivity extends LayerCommon {
  initData(): void {}

  onClickGoTo(): void {
    if ((CommonData.getPlayerInfo()?.Level ?? 0) < LEVEL) {
      toast(this, phrase(['功能还未开启', '功能還未開啟', 'This is not open yet']));
      return;
    }
    CommonData.setScenePage(DATES);
    CommonData.onNewShowNextScene('NewGoodFirends', true);
  }
}
