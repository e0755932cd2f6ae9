import { scenes } from '#engine';
import type { PromptBox } from '../ui/boxes/PromptBox';
import type { Owner } from './common/dymaicLoader';
import { KovData } from './KovData';

/** Asks the player whether to go on. */
export function ask(owner: Owner, question: string, confirm: () => void): void {
  askInLayout(owner, 1, [question], confirm);
}

/** What the player can spend diamonds on, with the number of the text that asks him. */
const PURCHASES = { rename: 11, broadcast: 13, found: 14 } as const;

/** Asks the player whether something is worth so many diamonds to him. */
export function askToSpend(
  owner: Owner,
  price: number,
  purchase: keyof typeof PURCHASES,
  confirm: () => void,
): void {
  askInLayout(owner, PURCHASES[purchase], [price], confirm);
}

/** Asks in one of the box's layouts, with the texts or numbers that belong in it. */
export function askInLayout(
  owner: Owner,
  layout: number,
  texts: [first: string | number, second?: string | number],
  confirm: () => void,
): void {
  KovData.panelLoadFunc(owner, 'prefabs/PromptBox', 'AccordingContent', 1);
  KovData.panelLoadFunc(owner, 'prefabs/PromptBox', 'textType', layout, ...texts);
  KovData.panelLoadFunc(owner, 'prefabs/PromptBox', 'set_call_func', confirm);
  // That of an earlier question may still be there.
  KovData.panelLoadFunc(owner, 'prefabs/PromptBox', 'set_cancel_func', null);
}

/** Takes back a question that has settled itself. */
export function withdraw(): void {
  // As a panel it would show first, also when the player has answered it.
  scenes.running.find('Canvas/loadNodeT/PromptBox')?.get<PromptBox>('PromptBox')?.close();
}

/** Tells the player something that there is only one way on from. */
export function tell(owner: Owner, text: string, goOn: () => void): void {
  KovData.panelLoadFunc(owner, 'prefabs/PromptBox', 'AccordingContent', 2);
  KovData.panelLoadFunc(owner, 'prefabs/PromptBox', 'textType', 1, text);
  KovData.panelLoadFunc(owner, 'prefabs/PromptBox', 'set_cancel_func', goOn);
}
