import { openPage } from './engine/browser/page';
// The logo is one. Its library comes with the program, as do the first layouts.
import './engine/render/painters/DragonBones';
import './engine/skeleton/dragon-bones-figure';
import { startGame } from './start';

// Not awaited: whatever is imported later waits until this has ended.
export const opening = openPage(startGame);
