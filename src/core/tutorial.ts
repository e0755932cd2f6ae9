import { type Component, scenes } from '#engine';

/** The tutorial, as far as others start and end it, or wait for its end. `GuideMgr` plays it. */
interface Tutorial extends Component {
  readonly isGuiding: boolean;
  startBySection(big: number, small: number, isNeeded: number): void;
  skipGuide(): void;
  endGuide(): void;
}

/** It stands on a node that all scenes share. */
export function tutorial(): Tutorial | null {
  return scenes.running.find('GuideMgr')?.get<Tutorial>('GuideMgr') ?? null;
}
