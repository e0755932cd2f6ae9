import { at, Clips, call, clip, EditBox, Sprite } from '#engine';
import { Box, Input, Picture, PictureButton, TextButton, Title } from '../ui/look';
import { fourBG as FourBG } from './fourBG';
import { LoginPanel } from './LoginPanel';

/** An arrow that leads to another adventurer, and points there. */
function Arrow({ name, side, direction }: { name: string; side: 1 | -1; direction: 'up' | 'down' }) {
  const choose = clip('choose', { 0: { x: 0 }, 0.5: { x: 12 * side }, 1: { x: 0 } }, { loop: true });
  return (
    <node name={`${name}Place`} x={220 * side} y={10} scale={1.6}>
      <PictureButton
        name={name}
        image={side === 1 ? 'ui/arrow_right' : 'ui/arrow_left'}
        click={call(FourBG, 'upOrDownHeaderChange', direction)}
      >
        <Clips clips={[choose]} />
      </PictureButton>
    </node>
  );
}

export const rolePanel = (
  <LoginPanel name="fourBG" active={false}>
    <FourBG
      nameEditBox={at('name', EditBox)}
      zhujueMax={1}
      zhujueBones={at('stage/adventurer')}
      sexIcon={at('sex', Sprite)}
      sexSpriteFrame={['ui/boy', 'ui/girl']}
      leftBtn={at('leftPlace/left', Clips)}
      rightBtn={at('rightPlace/right', Clips)}
      mSkill1={at('skills/1', Sprite)}
      mSkill2={at('skills/2', Sprite)}
      mSkill3={at('skills/3', Sprite)}
    />
    <Title textKey="LogRegister.mxz" y={270} />
    <Picture name="glow" image="ui/glow" y={40} scale={2.4} />
    <node name="stage" y={150} scale={2.1}>
      <node name="adventurer" />
    </node>
    <node name="skills" x={330}>
      <Picture name="1" y={90} />
      <Picture name="2" />
      <Picture name="3" y={-90} />
    </node>
    <Arrow name="left" side={-1} direction="down" />
    <Arrow name="right" side={1} direction="up" />
    <Box name="plate" kind="row" y={-185} width={500} height={76} />
    <Picture name="sex" image="ui/boy" x={-205} y={-185} />
    <Input
      name="name"
      y={-185}
      width={330}
      placeholderKey="LogRegister.nick"
      change={call(FourBG, 'editBoxChange')}
    />
    <TextButton
      name="create"
      y={-265}
      width={300}
      height={76}
      size={30}
      textKey="LogRegister.LC"
      click={call(FourBG, 'confirmClickButton')}
    />
    <PictureButton name="dice" image="ui/dice" x={205} y={-185} click={call(FourBG, 'randClickButton')} />
  </LoginPanel>
);
