import { Arrange, at, Button, call, DragonBones, Mask } from '#engine';
import { Box, Picture, Text } from '../../../ui/look';
import { bgMove as BgMove } from './bgMove';
import { petSwWork as PetSwWork } from './petSwWork';
import { petSwWorking as PetSwWorking } from './petSwWorking';
import { SweepingScene } from './SweepingScene';

/** The road shows a part of two pictures that follow each other. */
const road = { width: 816, height: 166 };
const landLength = 900;
const smallness = 0.62;

/** The places of the team, and its power. */
export function Places() {
  return (
    <Box name="places" kind="board" y={201} width={road.width} height={104}>
      <node name="boxLayout" x={-120} width={540} height={96}>
        <Arrange gapX={14} padding={10} />
        {[1, 2, 3, 4, 5].map((place) => (
          <node name={String(place)} width={90} height={90}>
            <Picture image="home/camp/slot" width={90} height={90} />
            <Button click={[call(SweepingScene, 'touchenBox')]} />
            <Picture name="suo" image="home/camp/lock" scale={0.8} />
            <Picture name="jia" image="home/camp/plus" scale={0.8} />
            <node name="monster" scale={0.94} />
          </node>
        ))}
      </node>
      <Text
        look="light"
        size={20}
        align="right"
        x={218}
        width={90}
        height={32}
        textKey="AutoTrans.D3004006"
      />
      <Text name="power" look="picture" size={24} align="left" x={334} width={130} height={34} />
    </Box>
  );
}

/** The land that passes by. */
export function Road() {
  return (
    <node name="road" y={62} {...road}>
      <Mask />
      <node name="land">
        <BgMove length={landLength} />
        <Picture image="tower/hall" />
        <Picture image="tower/hall" x={landLength} />
      </node>
    </node>
  );
}

/** Those who walk there, small enough to fly below the ceiling. Their words may reach above the road. */
export function Walkers() {
  const members = [0, 1, 2, 3, 4, 5];
  return (
    <node name="team" y={-6} scale={smallness}>
      <PetSwWorking petBoneList={members.map((member) => at(String(member), PetSwWork))} />
      {members.map((member) => (
        <node name={String(member)} x={(290 - 116 * member) / smallness} active={false}>
          <PetSwWork dragonBones={at('figure', DragonBones)} talkNode={at('talk')} />
          <node name="figure">
            <DragonBones />
          </node>
          <node name="talk" active={false} y={122 / smallness} scale={1 / smallness}>
            <Picture image="ui/bubble" x={36} width={190} height={66} />
            <Text name="label" size={16} x={36} y={8} width={168} height={40} />
          </node>
        </node>
      ))}
    </node>
  );
}
