import { Align, at, call, prefab } from '#engine';
import { PictureButton } from '../look';
import { HeadBar } from './HeadBar';
import { headBarTemplate1 as HeadBarTemplate1 } from './headBarTemplate1';

export default (
  <HeadBar name="headBarTemplate1">
    <HeadBarTemplate1 layoutNode={at('layoutNode')} headBarItem={prefab('prefabs/playerShowItem')} />
    <PictureButton
      name="back_BT"
      image="ui/back"
      width={60}
      height={60}
      click={call(HeadBarTemplate1, 'onClickBackScene')}
    >
      <Align left={14} top={4} />
    </PictureButton>
  </HeadBar>
);
