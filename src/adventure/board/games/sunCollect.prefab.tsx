import { Align, at, Sprite } from '#engine';
import { colors, Text } from '../../../ui/look';
import { fallingSun as FallingSun } from './fallingSun';
import { GameScreen, gameParts } from './GameScreen';
import { sunCollect as SunCollect } from './sunCollect';
import { sunCollectGround as Ground } from './sunCollectGround';

/** A sun can be caught a little beside it. */
const TOUCH = 140;

export default (
  <GameScreen
    name="sunCollect"
    place="Copy/games/field"
    reward="goods/ui_10004"
    titleKey={['接阳光', '接陽光', 'Catch the sun']}
    hintKey={[
      '阳光从天上掉下来了！10秒内点到的都归你！',
      '陽光從天上掉下來了！10秒內點到的都歸你！',
      'Suns are falling from the sky! Tap them, and they are yours.',
    ]}
    logic={
      <SunCollect
        {...gameParts}
        sunItem={at('sun')}
        sunContent={at('suns')}
        sunCollectGround={at('ground', Ground)}
        addNum={at('number')}
      />
    }
  >
    <node name="ground" width={960} height={70}>
      <Align left={0} right={0} bottom={0} />
      <Ground suns={at('/suns')} />
    </node>
    <node name="suns" width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
    </node>
    <node name="sun" active={false} width={TOUCH} height={TOUCH}>
      <FallingSun />
      <node width={120} height={120}>
        <Sprite image="Copy/games/sun" />
      </node>
    </node>
    <Text name="number" active={false} look="title" size={36} color={colors.gold} />
  </GameScreen>
);
