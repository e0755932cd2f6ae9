import { petSwWork } from '../../../adventure/tower/sweep/petSwWork';
import { CommonData } from '../../../core/CommonData';
import { tables } from '../../../core/tables/tables';

/** A monster of a friend that walks about in his town. */
export class PetGoodFriendWork extends petSwWork {
  override addGragonBones(): void {
    this.walk();
  }

  override getRandTalk(): string {
    return CommonData.set_lg_func(tables.practiceRoomData[CommonData.getRandomNum(21, 25)]?.desId ?? 0);
  }

  /** Turns it round. Its words stay as they are. */
  flip(isMirrored: boolean): void {
    this.node.scaleX = this.talkNode.scaleX = isMirrored ? -1 : 1;
  }
}
