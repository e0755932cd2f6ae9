import { Component, type Label, type Spine, scenes } from '#engine';
import { AudioMng } from '../core/AudioMng';
import { CommonData } from '../core/CommonData';
import { KovData } from '../core/KovData';
import { Scut } from '../core/net/Scut';
import type { BuildingInfo } from '../core/records';
import { toast } from '../ui/boxes/toast';

/** The tribe's home, where every player arrives. */
export class Home_scene extends Component {
  nameLabel!: Label;
  figure!: Spine;

  override onLoad(): void {
    Scut.events.add(2001, (home) => this.onAction2001(home));
    Scut.events.addErrorShow((_code, text) => toast(this, text));
    CommonData.initBackGroundFunction();
    scenes.running.at('Game', AudioMng).playMusic();
    // The scene switch has asked for it already.
    const home = CommonData._sceneNetData;
    if (home && 'BuildId' in home) this.onAction2001(home);
  }

  override onEnable(): void {
    CommonData.seed4001_2();
  }

  onAction2001(home: BuildingInfo): void {
    CommonData.setBuildingInfo(home);
    CommonData.setPlayerInfo(home.Player);
    this.nameLabel.text = home.Player.NickName;
    KovData._set_player_model(home.Player, this.figure);
  }
}
