import { Arrange, at, Clips, prefab } from '#engine';
import { popupClips } from '../boxes/popup-clips';
import { Panel, Popup, Text } from '../look';
import { congratulationsBox as CongratulationsBox } from './congratulationsBox';
import { Sheet } from './Sheet';

const MARGIN = 120;

export default (
  <Popup name="congratulationsBox">
    <CongratulationsBox
      bg={at('bg', Clips)}
      propsLayout={at('bg/props')}
      totemItem={prefab('prefabs/totemItem')}
      nullSprite={prefab('prefabs/nullSprite')}
      getgood={prefab('prefabs/getgood')}
    />
    <Panel name="bg" width={520} height={MARGIN} title="prefab.huode">
      <Clips clips={popupClips} />
      <Sheet text={at('props')} margin={MARGIN} above={[at('title')]} below={[at('hint')]} />
      <node name="props" y={-4} width={390}>
        <Arrange as="grid" gapX={10} gapY={10} scaled fits />
      </node>
      <Text name="hint" look="picture" textKey="prefab.ts46" y={-MARGIN / 2 - 36} />
    </Panel>
  </Popup>
);
