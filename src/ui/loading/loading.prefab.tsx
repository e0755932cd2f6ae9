import { Align, at, Clips, DragonBones } from '#engine';
import { comeLate } from '../effects/come-late';
import { Backdrop, Picture, Text } from '../look';
import { loadingScene as LoadingScene } from './loadingScene';

const letters = [...'LOADING...'];
const step = 32;

export default (
  <node name="loading" active={false} width={960} height={640}>
    <Align left={0} right={0} top={0} bottom={0} />
    <LoadingScene
      contentNode={at('content')}
      loadingWordNode={at('content/words')}
      bgNode={at('content/bg')}
    />
    <node name="content" width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <Clips clips={[comeLate]} playOnShow />
      <Backdrop image="ui/start" />
      <Picture name="logo" image="ui/logo" y={130} />
      <node name="ani" y={-190}>
        <DragonBones path="Copy/zhuangchang/zhuangchang" animation="walk" loop />
      </node>
      <node name="words" y={-240}>
        {letters.map((letter, index) => (
          <Text name={letter} look="title" text={letter} x={(index - (letters.length - 1) / 2) * step} />
        ))}
      </node>
    </node>
  </node>
);
