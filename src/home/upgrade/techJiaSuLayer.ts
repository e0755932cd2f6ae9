import { jiasulayer } from './jiasulayer';

declare module '../../core/panels' {
  interface Panels {
    techJiaSuLayer: techJiaSuLayer;
  }
}

/** The same for the research centre, where there is no home to bring up to date. */
export class techJiaSuLayer extends jiasulayer {
  protected override refreshHome(): void {}
}
