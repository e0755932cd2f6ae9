import type { Owner } from './common/dymaicLoader';
import { KovData } from './KovData';

/** Shows the player a line of text, usually for a second. Rich text: what players have written goes through `harmless`. */
export function toast(owner: Owner, text: string, seconds?: number): void {
  KovData.panelLoadFunc(owner, 'prefabs/lowPromptBox', 'set_label_content', text, seconds);
}
