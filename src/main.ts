import { openPage } from './engine/browser/page';
import { startGame } from './start';

await openPage(startGame);
