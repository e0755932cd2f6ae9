import { Arrange, at, prefab, ScrollView, Spine, Sprite } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { Scroll } from '../look';
import { ResultBox, resultParts } from './ResultBox';
import { rewardedBox as RewardedBox } from './rewardedBox';

/** A hollow for a cell, with the light that flashes when it comes. */
function Place() {
  return (
    <node width={100} height={100}>
      <Sprite image="ui/box_dark" />
      <node name="light" active={false} scale={0.75}>
        <Spine path="Spine/levelupshine/levelupshine" />
      </node>
    </node>
  );
}

export default (
  <ResultBox
    name="rewardedBox"
    sign="head_reward"
    titleKey="prefab.huode"
    text="scrollView/view/content"
    longest={264}
    logic={[
      <AudioMng />,
      <RewardedBox
        {...resultParts}
        itemFac={prefab('prefabs/CharacterFactoryItem')}
        scrollView={at('content/board/scrollView', ScrollView)}
        contentHor={at('content/board/contentHor')}
      />,
    ]}
  >
    <Scroll width={620} height={264}>
      <Arrange as="column" gapY={8} padding={16} fits />
    </Scroll>
    <node name="contentHor" active={false} height={112}>
      <Arrange as="row" gapX={18} fits />
      {[1, 2, 3, 4, 5].map(Place)}
    </node>
  </ResultBox>
);
