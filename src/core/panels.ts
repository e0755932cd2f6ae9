/**
 * The panels that screens open by the path "prefabs/" and their name, with the component that answers for each.
 * `panelLoadFunc` checks its callers against this list, so every new panel gets a line here.
 */
export interface Panels {
  lowPromptBox: import('../ui/lowPromptBox').lowPromptBox;
}

export type PanelName = keyof Panels;
