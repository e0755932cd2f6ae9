import { Component } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import type { LegionMsgLayer } from '../../social/mail/LegionMsgLayer';
import type { bossInfoLayer } from './boss/bossInfoLayer';
import type { buffInfoLayer } from './buffs/buffInfoLayer';
import type { chooseBuffLayer } from './buffs/chooseBuffLayer';
import type { popItemLayer } from './buffs/popItemLayer';
import type { btUIScene } from './hud/btUIScene';
import type { LegionMap } from './map/LegionMap';
import type { campInfoLayer } from './popups/campInfoLayer';
import type { fightLayer } from './popups/fightLayer';
import type { mineInfoLayer } from './popups/mineInfoLayer';
import type { personalInfoLayer } from './popups/personalInfoLayer';
import type { portalLayer } from './portal/portalLayer';
import type { caiTeamLayer } from './teams/caiTeamLayer';

/** The war map of the legions. Its map and its panels ask for what the player does; all replies come here. */
export class LegionGround extends Component {
  legionMap!: LegionMap;
  fightLayer!: fightLayer;
  chooseBuffLayer!: chooseBuffLayer;
  mineInfoLayer!: mineInfoLayer;
  campInfoLayer!: campInfoLayer;
  personalInfoLayer!: personalInfoLayer;
  caiTeamLayer!: caiTeamLayer;
  portalLayer!: portalLayer;
  bossInfoLayer!: bossInfoLayer;
  LegionMsgLayer!: LegionMsgLayer;
  btUIScene!: btUIScene;
  buffInfoLayer!: buffInfoLayer;
  /** What pops out of a chest is a copy of it. */
  popItemLayer!: popItemLayer;

  override onLoad(): void {
    Scut.send({ ActionId: 2179 }, (state) => this.exists && this.legionMap.initData(state));
  }

  onClickBack(): void {
    CommonData.onShowNextScene('NewLegionScene');
  }
}
