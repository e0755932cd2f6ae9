/**
 * The panels that screens open by the path "prefabs/" and their name, with the component that answers for each:
 * its class has the name of the panel. `panelLoadFunc` checks its callers against this list. Every panel adds itself,
 * beside its class:
 *
 *     declare module '../core/panels' {
 *       interface Panels {
 *         checkBox: checkBox;
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the panels fill it
export interface Panels {}

export type PanelName = keyof Panels;
