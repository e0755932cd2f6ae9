import { measurePanel } from './panel';
import { measurePictures } from './pictures';

const measure = { panel: measurePanel, pictures: measurePictures };

declare global {
  /** Called from outside of the page. */
  var measureInPage: typeof measure;
}

globalThis.measureInPage = measure;
