import { Align, at, type Children, Clips, clip, DragonBones, Label, ProgressBar, Sprite } from '#engine';
import { Canvas, Game } from '../core/scene';
import { comeLate } from '../ui/effects/come-late';
import { Backdrop, Bar, Text } from '../ui/look';
import { hotupdate as HotUpdate } from './hotupdate';
import { Loading } from './Loading';
import { Login } from './Login';
import { QdLogo } from './QdLogo';

declare module '#engine' {
  interface Scenes {
    Login: true;
  }
}

const lift = clip('lift', { 0: { opacity: 255 }, 0.35: { opacity: 0, ease: 'quadOut' } });

/** On the path between the animals of the picture. */
const WIDTH = 370;

/** Shows how far something has come. */
function ProgressPage({ name, children }: { name: string; children?: Children }) {
  return (
    <node name={name} active={false} y={-268}>
      <Loading progressBar={at('bar', ProgressBar)} detailLabel={at('text', Label)} />
      <Bar name="bar" tone="orange" width={WIDTH} />
      <Text name="text" look="picture" size={18} width={WIDTH} height={26} y={32} />
      {children}
    </node>
  );
}

export default (
  <node>
    <Canvas>
      <Login
        loadingbg={at('loading', Loading)}
        armorbg={at('curtain', Clips)}
        armornode={at('logo', DragonBones)}
        updatenode={at('update', HotUpdate)}
        blackMask={at('blackMask')}
        qDLogin={at('store')}
      />
      <Backdrop image="ui/start" />
      <node name="curtain" width={960} height={640} color="#ffe3a0">
        <Align left={0} right={0} top={0} bottom={0} />
        <Sprite image="ui/white" />
        <Clips clips={[lift]} />
      </node>
      <node name="logo">
        <DragonBones path="logo/logo" />
      </node>
      <node name="update">
        <HotUpdate updateBar={at('page', Loading)} />
        <ProgressPage name="page" />
      </node>
      <ProgressPage name="loading">
        <Clips clips={[comeLate]} playOnShow />
      </ProgressPage>
      <node name="store" active={false} width={960} height={640}>
        <Align left={0} right={0} top={0} bottom={0} />
        <Sprite image="ui/white" />
        <node name="picture">
          <QdLogo sp={at('.', Sprite)} />
          <Sprite image="ui/logo" />
        </node>
      </node>
      <node name="blackMask" width={960} height={640} color="#000000">
        <Align left={0} right={0} top={0} bottom={0} />
        <Sprite image="ui/white" />
      </node>
    </Canvas>
    <Game />
  </node>
);
