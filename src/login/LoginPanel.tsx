import { Align, type Children, Clips, clip, Sprite } from '#engine';
import { Backdrop } from '../ui/look';

const drop = clip('logoDownAnimation', { 0: { y: 240 }, 0.7: { y: 0, ease: 'bounceOut' } });

/** One of the panels of scene "LogRegister": it covers the screen with a landscape. */
export function LoginPanel({
  name,
  active = true,
  children,
}: {
  name: string;
  active?: boolean;
  children: Children;
}) {
  return (
    <node name={name} active={active} width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <Backdrop image="homeScene/ui_beijing_login" />
      {children}
    </node>
  );
}

/** The name of the game. Its clip, which lets it drop in from above, is in "title/logo". */
export function GameTitle() {
  return (
    <node name="title" y={222}>
      <node name="logo" scale={0.62}>
        <Sprite image="ui/logo" />
        <Clips clips={[drop]} />
      </node>
    </node>
  );
}
