import { Component, type Node } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import type { LegionHelp } from './help/LegionHelp';
import type { joinLegion } from './joining/joinLegion';
import type { btMsgLayer } from './lists/btMsgLayer';
import type { memberLayer } from './lists/memberLayer';
import type { mainLegion } from './main/mainLegion';
import type { taskScene } from './tasks/taskScene';
import type { techScene } from './techs/techScene';

/**
 * The legion's home. Its panels ask for what the player does there; all replies come here, and go to the panels that
 * show them.
 */
export class NewLegionScene extends Component {
  joinLegion!: joinLegion;
  mainLegion!: mainLegion;
  btMsgLayer!: btMsgLayer;
  techScene!: techScene;
  taskScene!: taskScene;
  memberLayer!: memberLayer;
  LegionHelp!: LegionHelp;
  /** Darkens what lies behind the techs, the tasks and the help. */
  blackBg!: Node;

  override onLoad(): void {
    AudioMng.running.playBigOpen();
  }

  onClickBack(): void {
    CommonData.onNewShowNextScene(CommonData.goBackSceneName(), false);
  }
}
