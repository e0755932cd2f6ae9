/**
 * The panels that screens open by the path "prefabs/" and their name, with the component that answers for each.
 * `panelLoadFunc` checks its callers against this list, so every new panel gets a line here.
 */
export interface Panels {
  checkBox: import('../ui/checkBox').checkBox;
  lowPromptBox: import('../ui/lowPromptBox').lowPromptBox;
  PromptBox: import('../ui/PromptBox').PromptBox;
  warningNotices: import('../ui/warningNotices').warningNotices;
}

export type PanelName = keyof Panels;
