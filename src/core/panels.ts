import type { Node } from '#engine';
import type { PlayerRecord } from './records';

/**
 * The panels that screens open by the path "prefabs/" and their name, with the component that answers for each:
 * its class has the name of the panel. `panelLoadFunc` checks its callers against this list, so every new panel gets a
 * line here.
 */
export interface Panels {
  aniFightCap: import('../ui/effects/aniFightCap').aniFightCap;
  aniResCollection: import('../ui/effects/aniResCollection').aniResCollection & {
    /** Lets what a building has made fly from there to its counter; opens no panel. */
    initData(building: number, picturePath: string, text: string): void;
  };
  checkBox: import('../ui/boxes/checkBox').checkBox;
  evolutionLayer: import('../ui/rewards/evolutionLayer').evolutionLayer;
  goodsInformationBox: import('../ui/information/goodsInformationBox').goodsInformationBox;
  headBarNoBorder: import('../ui/UIControls/headBarNoBorder').headBarNoBorder;
  headBarTemplate1: import('../ui/UIControls/headBarTemplate1').headBarTemplate1;
  helpInfomationBox: import('../ui/information/helpInfomationBox').helpInfomationBox;
  hostToolBox: import('../ui/information/hostToolBox').hostToolBox;
  levelUpItem: import('../ui/rewards/levelUpItem').levelUpItem;
  loginAction: import('./login/loginAction').loginAction;
  LookUser: import('../ui/information/LookUser').LookUser;
  lowPromptBox: import('../ui/boxes/lowPromptBox').lowPromptBox;
  monsterCard: import('../ui/cells/monsterCard').monsterCard;
  monsterShow: import('../ui/rewards/monsterShow').monsterShow;
  monsterSkillInfo: import('../ui/monsters/monsterSkillInfo').monsterSkillInfo;
  newLoseBox: import('../ui/rewards/newLoseBox').newLoseBox;
  newMonsterInfoBox: import('../ui/information/newMonsterInfoBox').newMonsterInfoBox;
  newWinBox: import('../ui/rewards/newWinBox').newWinBox;
  PromptBox: import('../ui/boxes/PromptBox').PromptBox;
  rankLoseBox: import('../ui/rewards/rankLoseBox').rankLoseBox;
  rankWinBox: import('../ui/rewards/rankWinBox').rankWinBox;
  rewardedBox: import('../ui/rewards/rewardedBox').rewardedBox;
  SlaveWorkSelectBox: import('../ui/lists/SlaveWorkSelectBox').SlaveWorkSelectBox;
  tipsDialog: import('../ui/information/tipsDialog').tipsDialog;
  userAgreement: import('./login/userAgreement').userAgreement;
  userInfomationBox: import('../ui/information/userInfomationBox').userInfomationBox;
  vipLevelUpItem: import('../ui/rewards/vipLevelUpItem').vipLevelUpItem;
  warningNotices: import('../ui/boxes/warningNotices').warningNotices;

  // Not there yet; what is asked of them.
  exchangeMoneyNode: { initData(): void };
  mainUI_Scene: { open_choujian_scene(): void; open_mission_scene(): void; open_qiandao_Scene(): void };
  playerInfomationForMain: { layoutNode: Node; initData(player: PlayerRecord): void };
}

export type PanelName = keyof Panels;
