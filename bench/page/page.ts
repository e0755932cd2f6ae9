import { measureBattle } from './battle';
import { measurePanel } from './panel';
import { measurePictures } from './pictures';
import { measureTown } from './town';

const measure = { battle: measureBattle, panel: measurePanel, pictures: measurePictures, town: measureTown };

declare global {
  /** Called from outside of the page. */
  var measureInPage: typeof measure;
}

globalThis.measureInPage = measure;
