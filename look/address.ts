/** Leads developers straight to the screen that the page's address names: "/#BagScene en". */

import { opening } from '../src/main';
import { logIn, open } from './open';
import { readView } from './view';

addEventListener('hashchange', () => location.reload());
const view = readView(decodeURIComponent(location.hash.slice(1)));
if (view) {
  await opening;
  await logIn(view);
  await open(view);
}
