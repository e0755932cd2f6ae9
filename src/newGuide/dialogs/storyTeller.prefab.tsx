/*
 * Lays out a black screen with a single text that `aniTyper` types. The button sits on the root
 * node, so a tap anywhere on the screen reaches `onClickScr`.
 */
import { Align, at, Button, call, Label, Sprite } from '#engine';
import { aniTyper as AniTyper } from '../../ui/effects/aniTyper';
import { Text } from '../../ui/look';
import { storyTeller as StoryTeller } from './storyTeller';

export default (
  <node name="storyTeller" active={false} width={960} height={640} color="#000000">
    <Align left={0} right={0} top={0} bottom={0} />
    <Sprite image="ui/white" />
    <StoryTeller storyText={at('text', Label)} />
    <Button click={[call(StoryTeller, 'onClickScr')]} zoom={1} />
    <Text name="text" look="light" size={26} width={760} lineHeight={42}>
      <AniTyper typeSpeed={0.05} />
    </Text>
  </node>
);
