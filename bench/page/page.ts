import { measurePanel } from './panel';
import { measurePictures } from './pictures';
import { measureTown } from './town';

const measure = { panel: measurePanel, pictures: measurePictures, town: measureTown };

declare global {
  /** Called from outside of the page. */
  var measureInPage: typeof measure;
}

globalThis.measureInPage = measure;
