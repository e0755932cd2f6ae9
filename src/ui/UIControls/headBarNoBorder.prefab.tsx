import { at, prefab } from '#engine';
import { HeadBar } from './HeadBar';
import { headBarNoBorder as HeadBarNoBorder } from './headBarNoBorder';

export default (
  <HeadBar name="headBarNoBorder">
    <HeadBarNoBorder layoutNode={at('layoutNode')} headBarItem={prefab('prefabs/playerShowItem')} />
  </HeadBar>
);
