/**
 * The panels that screens open by the path "prefabs/" and their name, with the component that answers for each.
 * `panelLoadFunc` checks its callers against this list, so every new panel gets a line here.
 */
export interface Panels {
  checkBox: import('../ui/checkBox').checkBox;
  loginAction: import('./login/loginAction').loginAction;
  lowPromptBox: import('../ui/lowPromptBox').lowPromptBox;
  PromptBox: import('../ui/PromptBox').PromptBox;
  userAgreement: import('./login/userAgreement').userAgreement;
  warningNotices: import('../ui/warningNotices').warningNotices;

  // Not there yet; what is asked of them.
  aniFightCap: { playAnimation(from: number, to: number): void };
  mainUI_Scene: { open_choujian_scene(): void; open_mission_scene(): void; open_qiandao_Scene(): void };
  vipLevelUpItem: { setData(level: number): void };
}

export type PanelName = keyof Panels;
