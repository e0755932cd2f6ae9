import type { Node } from '#engine';
import type { PlayerRecord } from './records';

/**
 * The panels that screens open by the path "prefabs/" and their name, with the component that answers for each.
 * `panelLoadFunc` checks its callers against this list, so every new panel gets a line here.
 */
export interface Panels {
  aniFightCap: import('../ui/aniFightCap').aniFightCap;
  aniResCollection: import('../ui/aniResCollection').aniResCollection & {
    /** Lets what a building has made fly from there to its counter; opens no panel. */
    initData(building: number, picturePath: string, text: string): void;
  };
  checkBox: import('../ui/checkBox').checkBox;
  evolutionLayer: import('../ui/evolutionLayer').evolutionLayer;
  goodsInformationBox: import('../ui/goodsInformationBox').goodsInformationBox;
  headBarNoBorder: import('../ui/UIControls/headBarNoBorder').headBarNoBorder;
  headBarTemplate1: import('../ui/UIControls/headBarTemplate1').headBarTemplate1;
  helpInfomationBox: import('../ui/helpInfomationBox').helpInfomationBox;
  hostToolBox: import('../ui/hostToolBox').hostToolBox;
  levelUpItem: import('../ui/levelUpItem').levelUpItem;
  loginAction: import('./login/loginAction').loginAction;
  LookUser: import('../ui/LookUser').LookUser;
  lowPromptBox: import('../ui/lowPromptBox').lowPromptBox;
  monsterCard: import('../ui/monsterCard').monsterCard;
  monsterShow: import('../ui/monsterShow').monsterShow;
  monsterSkillInfo: import('../ui/monsterSkillInfo').monsterSkillInfo;
  newLoseBox: import('../ui/newLoseBox').newLoseBox;
  newMonsterInfoBox: import('../ui/newMonsterInfoBox').newMonsterInfoBox;
  newWinBox: import('../ui/newWinBox').newWinBox;
  PromptBox: import('../ui/PromptBox').PromptBox;
  rankLoseBox: import('../ui/rankLoseBox').rankLoseBox;
  rankWinBox: import('../ui/rankWinBox').rankWinBox;
  rewardedBox: import('../ui/rewardedBox').rewardedBox;
  SlaveWorkSelectBox: import('../ui/SlaveWorkSelectBox').SlaveWorkSelectBox;
  tipsDialog: import('../ui/tipsDialog').tipsDialog;
  userAgreement: import('./login/userAgreement').userAgreement;
  userInfomationBox: import('../ui/userInfomationBox').userInfomationBox;
  vipLevelUpItem: import('../ui/vipLevelUpItem').vipLevelUpItem;
  warningNotices: import('../ui/warningNotices').warningNotices;

  // Not there yet; what is asked of them.
  exchangeMoneyNode: { initData(): void };
  mainUI_Scene: { open_choujian_scene(): void; open_mission_scene(): void; open_qiandao_Scene(): void };
  playerInfomationForMain: { layoutNode: Node; initData(player: PlayerRecord): void };
}

export type PanelName = keyof Panels;
