import type { Node, Picture } from '#engine';
import type { PlayerRecord } from './records';

/**
 * The panels that screens open by the path "prefabs/" and their name, with the component that answers for each.
 * `panelLoadFunc` checks its callers against this list, so every new panel gets a line here.
 */
export interface Panels {
  checkBox: import('../ui/checkBox').checkBox;
  loginAction: import('./login/loginAction').loginAction;
  LookUser: import('../ui/LookUser').LookUser;
  lowPromptBox: import('../ui/lowPromptBox').lowPromptBox;
  monsterCard: import('../ui/monsterCard').monsterCard;
  PromptBox: import('../ui/PromptBox').PromptBox;
  userAgreement: import('./login/userAgreement').userAgreement;
  warningNotices: import('../ui/warningNotices').warningNotices;

  // Not there yet; what is asked of them.
  aniFightCap: { playAnimation(from: number, to: number): void };
  aniResCollection: {
    /** Lets what a building has made fly from there to its counter; opens no panel. */
    initData(building: number, picturePath: string, text: string): void;
    playAnimation(x: number, y: number, picture: Picture, text: string): void;
  };
  mainUI_Scene: { open_choujian_scene(): void; open_mission_scene(): void; open_qiandao_Scene(): void };
  newWinBox: { onClickTest(): void };
  playerInfomationForMain: { layoutNode: Node; initData(player: PlayerRecord): void };
  vipLevelUpItem: { setData(level: number): void };
}

export type PanelName = keyof Panels;
