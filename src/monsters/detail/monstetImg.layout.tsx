/*
 * Draws the portrait of a monster in two forms around one body. `Portrait` makes what both share,
 * from the skeleton to the skill buttons, and `parts` binds it by path. `OwnPortrait` adds the
 * lock and the button that opens the feeding popup; `PreviewPortrait` adds a level and a note that
 * the player has the monster. Parts that a form does not bind stay null in `monstetImg`, which
 * checks for that before it uses them.
 */
import { Arrange, at, Button, type Children, call, Label, ProgressBar, Spine, Sprite } from '#engine';
import { Stars } from '../../ui/cells/cell-look';
import { StyledButton } from '../../ui/controls/btnContainsLabel.layout';
import { Bar, Picture, Text } from '../../ui/look';
import { levupLayer } from '../../ui/monsters/levupLayer';
import { monsterSkillBtn } from '../skills/monsterSkillBtn';
import { SkillButton } from '../skills/monsterSkillBtn.layout';
import { lockButton as LockButton } from './lockButton';
import { monstetImg as MonstetImg } from './monstetImg';

const WIDTH = 372;
const HEIGHT = 560;

/**
 * There must be three: `monstetImg.initData` goes through three skill ids and takes a button for
 * each without a check. An id of 0 hides its button.
 */
const slots = [0, 1, 2];

const parts = {
  bone: at('stage/bone', Spine),
  BgImg: at('ground', Sprite),
  monsterName: at('name', Label),
  actType: at('position', Sprite),
  monsterType: at('flight', Sprite),
  starList: at('stars'),
  battleLabel: at('power/value', Label),
  progressBar: at('bar', ProgressBar),
  progressLabel: at('bar/label', Label),
  skills: slots.map((slot) => at(`skills/${slot}`, monsterSkillBtn)),
};

/** A monster of the player, with what makes it grow. */
export function OwnPortrait({ x, y }: { x: number; y: number }) {
  // The bar is short and moved to the left to share its line with the button. It is 212 wide
  // around -62 and so ends at 44, while the button, 124 wide around 112, begins at 50.
  return (
    <Portrait x={x} y={y} bar={{ x: -62, width: 212 }}>
      <MonstetImg
        {...parts}
        lockBtn={at('lock', LockButton)}
        levup={at('/Canvas/PetScene/levup', levupLayer)}
      />
      <node name="lock" x={-150} y={170} width={52} height={52}>
        <Button click={[call(LockButton, 'onClick')]} />
        <LockButton icon={at('icon', Sprite)} frames={['ui/unlocked', 'ui/lock']} />
        <Picture name="icon" width={48} height={48} />
      </node>
      <StyledButton
        x={112}
        y={-148}
        width={124}
        textKey="PetScene.sj"
        click={call(MonstetImg, 'onBtnClick')}
      />
    </Portrait>
  );
}

/** A monster as it may be one day. */
export function PreviewPortrait({ x, y }: { x: number; y: number }) {
  // The note that the player has the monster stands at the height of the bar and starts hidden.
  // `showFragments` shows it only while the bar is hidden, so the two do not cover each other.
  return (
    <Portrait x={x} y={y} bar={{ x: 0, width: 300 }}>
      <MonstetImg {...parts} levelLabel={at('levelLabel', Label)} haveLabel={at('haveLabel')} />
      <Text name="levelLabel" look="picture" size={24} x={-122} y={168} width={90} height={32} />
      <Text
        name="haveLabel"
        look="picture"
        active={false}
        y={-148}
        width={300}
        height={34}
        textKey={['已拥有', '已擁有', 'You have it']}
      />
    </Portrait>
  );
}

function Portrait({
  x,
  y,
  bar,
  children,
}: {
  x: number;
  y: number;
  bar: { x: number; width: number };
  children: Children;
}) {
  // Two rows of stars share one place: the empty ones keep their look, and those named `stars` are
  // the ones that `lightStars` gets.
  return (
    <node name="monstetImg" x={x} y={y} width={WIDTH} height={HEIGHT}>
      <Picture name="ground" width={WIDTH} height={HEIGHT} />
      <node name="stage" y={34} scale={1.6}>
        <node name="bone">
          <Spine />
        </node>
      </node>
      <Text name="name" look="title" y={246} width={WIDTH - 40} height={40} />
      <Stars size={36} empty y={206} />
      <Stars name="stars" size={36} y={206} />
      <Picture name="position" x={152} y={162} width={48} height={48} />
      <Picture name="flight" x={152} y={110} width={48} height={48} />
      <node name="power" y={-106} height={36}>
        <Arrange gapX={6} fits />
        <Picture name="ZL_t" image="ui/battle" width={34} height={34} />
        <Text name="value" look="picture" size={28} color="#ffd75e" height={36} />
      </node>
      <Bar name="bar" {...bar} y={-148} height={34} tone="green">
        <Text name="label" look="picture" size={20} y={1} width={bar.width - 20} height={28} />
      </Bar>
      <node name="skills" y={-222} width={WIDTH - 40} height={80}>
        <Arrange gapX={20} fits />
        {slots.map((slot) => (
          <SkillButton name={String(slot)} size={80} />
        ))}
      </node>
      {children}
    </node>
  );
}
