import type { Owner } from '../../core/common/dymaicLoader';
import { KovData } from '../../core/KovData';

/** Shows the player a line of text for a second. Rich text: what players have written goes through `harmless`. */
export function toast(owner: Owner, text: string): void {
  KovData.panelLoadFunc(owner, 'prefabs/lowPromptBox', 'set_label_content', text);
}
