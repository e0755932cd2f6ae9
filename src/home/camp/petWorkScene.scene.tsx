import {
  Align,
  Arrange,
  at,
  Button,
  Clips,
  call,
  clip,
  Label,
  ProgressBar,
  prefab,
  RichText,
  Sprite,
} from '#engine';
import { Canvas, Game } from '../../core/scene';
import { infScrollView as InfScrollView } from '../../ui/lists/infScrollView';
import {
  BackButton,
  Backdrop,
  Bar,
  Box,
  CloseButton,
  Panel,
  Picture,
  PictureButton,
  Popup,
  Scroll,
  Text,
  TextButton,
  Title,
} from '../../ui/look';
import { CampRow } from './CampRow';
import { CampSlot } from './CampSlot';
import { CampStore } from './CampStore';
import { petWorkScene as PetWorkScene } from './petWorkScene';
import type { CampMonster } from './records';

const SHELF = -250;
const BELOW = SHELF - 150;

/** The shelf rises. It also does some time after it has gone down: the town may be out of reach. */
const shelfClips = [
  clip('petWorking', {}, { below: { shelf: { 0: { y: BELOW }, 0.3: { y: SHELF, ease: 'backOut' } } } }),
  clip(
    'petWorkingClose',
    {},
    { below: { shelf: { 0: { y: SHELF }, 0.2: { y: BELOW }, 1.2: { y: BELOW }, 1.5: { y: SHELF } } } },
  ),
];

export default (
  <node>
    <Canvas coversBars panels={['helpInfomationBox']}>
      <PetWorkScene
        titleLabel={at('title/text', Label)}
        store={at('board', CampStore)}
        label3={at('board/places', RichText)}
        svNode={at('bigBG/panel/scrollView', InfScrollView<readonly CampMonster[]>)}
        bigBG={at('bigBG')}
        petWork={prefab('prefabs/petWork')}
        petWorking={at('petWorking')}
        boxNode={at('boxNode')}
        boxLayout={at('shelf/boxLayout')}
      />
      <Clips clips={shelfClips} />
      <Backdrop image="home/camp/background" />
      <node name="petWorking" y={-25} />
      <Title y={282} />
      <BackButton click={call(PetWorkScene, 'closeButton')} />
      <Board />
      <Choice />
      <Shelf />
      <Slot />
    </Canvas>
    <Game />
  </node>
);

/** How the camp is doing. */
function Board() {
  return (
    <Box name="board" kind="board" width={290} height={150}>
      <Align right={20} top={20} />
      <CampStore
        label1={at('store', RichText)}
        label2={at('speed', RichText)}
        bar={at('bar', ProgressBar)}
        kelingqu={at('/Canvas/shelf/kelingqu')}
        kelingquNo={at('/Canvas/shelf/kelingquNo')}
        kelingqu_sp={at('/Canvas/shelf/kelingqu', Sprite)}
        kelingqu_label={at('/Canvas/shelf/kelingqu/text', Label)}
      />
      <Text name="store" rich look="light" size={20} y={50} width={256} height={28} align="left" />
      <Bar name="bar" tone="green" y={24} width={256} height={20} />
      <Text name="speed" rich look="light" size={20} y={-8} width={256} height={28} align="left" />
      <Text name="places" rich look="light" size={20} y={-44} width={256} height={28} align="left" />
      <PictureButton
        name="help"
        image="ui/button_round"
        x={112}
        y={-42}
        width={48}
        height={48}
        click={call(PetWorkScene, 'open_info_box')}
      >
        <Text look="button" text="?" y={2} width={40} height={40} />
      </PictureButton>
    </Box>
  );
}

/** The monsters to choose from. It leaves the places in sight, and its ribbon takes the place of the camp's. */
function Choice() {
  return (
    <Popup name="bigBG">
      <Panel name="panel" y={70} width={640} height={430}>
        <Title y={212} textKey={['选择怪兽', '選擇怪獸', 'Choose monsters']} />
        <Scroll
          width={560}
          height={340}
          y={-8}
          list={<InfScrollView itemTemplateNode={at('/Canvas/bigBG/row')} spacing={10} />}
        />
        <CloseButton x={302} y={197} click={call(PetWorkScene, 'close_bigBG_box')} />
      </Panel>
      <node name="row" active={false} width={556} height={118}>
        <CampRow prefabItem={prefab('prefabs/newMonsItem')} sceneNode={at('/Canvas')} />
        <Arrange gapX={12} padding={4} />
      </node>
    </Popup>
  );
}

/** The places, and the button that hands out what is in store. */
function Shelf() {
  const button = { x: 346, width: 200, height: 84 };
  return (
    <Box name="shelf" kind="board" y={SHELF} width={940} height={134}>
      <node name="boxLayout" x={-120} width={660} height={110}>
        <Arrange gapX={20} padding={20} />
      </node>
      <TextButton
        name="kelingqu"
        tone="orange"
        active={false}
        {...button}
        click={call(PetWorkScene, 'get_exp_Button')}
      />
      <Text
        name="kelingquNo"
        look="light"
        active={false}
        {...button}
        textKey={['还没有怪兽在训练', '還沒有怪獸在訓練', 'No monster is training yet']}
      />
    </Box>
  );
}

/** What the places are copies of. */
function Slot() {
  return (
    <node name="boxNode" active={false} y={5} width={108} height={110}>
      <Sprite image="home/camp/slot" />
      <Button click={[call(PetWorkScene, 'touchenBox')]} />
      <CampSlot suo={at('suo')} jia={at('jia')} meitem={prefab('prefabs/newMonsItem')} />
      <Picture name="suo" image="home/camp/lock" />
      <Picture name="jia" image="home/camp/plus" />
    </node>
  );
}
