import { Arrange, at, call, Sprite, type TextKey, Toggle, ToggleGroup } from '#engine';
import { Panel, Picture, Popup, Text } from '../../../ui/look';
import { sxLayer as SxLayer } from './sxLayer';

interface Choices {
  name: string;
  title: TextKey;
  /** The first one is on at the start. */
  captions: readonly TextKey[];
}

const all: TextKey = 'PetScene.qbu';

const groups: Choices[] = [
  {
    name: 'stars',
    title: 'PetScene.xj',
    captions: [all, 'PetScene.lxin', 'PetScene.wxin', 'PetScene.ssxin', 'PetScene.sxin', 'PetScene.exin'],
  },
  {
    name: 'rarities',
    title: 'PetScene.xyd',
    captions: [all, named('SSR'), named('SR'), named('R'), named('N')],
  },
  {
    name: 'attacks',
    title: 'PetScene.type',
    captions: [all, 'PetScene.wuli', 'PetScene.mofa', 'PetScene.feixing'],
  },
  {
    name: 'roles',
    title: 'PetScene.dw',
    captions: [all, 'PetScene.fy', 'PetScene.sc', 'PetScene.fz'],
  },
  { name: 'sorts', title: 'PetScene.sort', captions: ['PetScene.lvup', 'PetScene.lvdown'] },
];

function named(word: string): TextKey {
  return [word, word, word];
}

/** Chooses which monsters the strip shows. */
export function FilterPopup() {
  const group = (name: string) => at(`box/${name}/choices`, ToggleGroup);
  return (
    <Popup name="sxLayer">
      <SxLayer
        boxNode={at('box')}
        toggleStars={group('stars')}
        togglePros={group('rarities')}
        toggleTypes={group('attacks')}
        togglePoss={group('roles')}
        toggleSorts={group('sorts')}
      />
      <Panel name="box" width={860} height={460} title="AutoTrans.3001046" close={call(SxLayer, 'onClose')}>
        {groups.map((group, index) => (
          <Choice {...group} y={126 - 64 * index} />
        ))}
      </Panel>
    </Popup>
  );
}

function Choice({ name, title, captions, y }: Choices & { y: number }) {
  const width = captions.length === 2 ? 212 : 102;
  return (
    <node name={name} y={y}>
      <Text look="heading" size={20} align="left" x={-320} width={110} height={40} textKey={title} />
      <node name="choices" anchorX={0} x={-260} width={640} height={50}>
        <ToggleGroup />
        <Arrange gapX={6} />
        {captions.map((textKey, place) => (
          <node width={width} height={48}>
            <Sprite image="ui/tab_off" />
            <Toggle mark={at('mark')} on={place === 0} />
            <Picture name="mark" image="ui/tab_on" width={width} height={48} />
            <Text look="button" size={18} y={2} width={width - 16} height={32} textKey={textKey} />
          </node>
        ))}
      </node>
    </node>
  );
}
