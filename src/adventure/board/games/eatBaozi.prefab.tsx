import { Align, at, Spine, Sprite } from '#engine';
import { colors, Text } from '../../../ui/look';
import { eatBaozi as EatBaozi } from './eatBaozi';
import { GameScreen, gameParts } from './GameScreen';

export default (
  <GameScreen
    name="eatBaozi"
    place="Copy/games/snackBar"
    reward="goods/ui_10003"
    titleKey={['吃包子', '吃包子', 'Bun feast']}
    hintKey={[
      '10秒内拼命点击屏幕，吃得越多，经验越多！',
      '10秒內拼命點擊螢幕，吃得越多，經驗越多！',
      'Tap as fast as you can for 10 seconds. Every bite is experience!',
    ]}
    logic={
      <EatBaozi
        {...gameParts}
        baoBones={at('bar/eater', Spine)}
        baoziBones={at('bar/bun', Spine)}
        upNumItem={at('number')}
        numLayer={at('numbers')}
      />
    }
  >
    <node name="bar" width={1400} height={240}>
      <Align left={-10} right={-10} bottom={-20} />
      <node name="eater" y={124} scale={1.2}>
        <Spine path="Copy/games/eater/eater" />
      </node>
      <node name="counter" width={1400} height={240}>
        <Align left={0} right={0} />
        <Sprite image="Copy/games/counter" />
      </node>
      <node name="bun" y={30}>
        <Spine path="Copy/games/bun/bun" />
      </node>
    </node>
    <node name="numbers" y={20} width={620} height={260} />
    <Text name="number" active={false} look="title" size={40} color={colors.gold} />
  </GameScreen>
);
