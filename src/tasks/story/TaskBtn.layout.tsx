import { at, Button, type Children, call, type NodeAttributes, RichText, Sprite } from '#engine';
import { Picture, RedDot, Text } from '../../ui/look';
import { TaskBtn } from './TaskBtn';
import { TaskState } from './TaskState';

const pictures = ['home/menu/story', 'home/menu/story_done'];

/** The board at the side of the main menu that leads to the story. The tutorial points at its "Btn". */
export function StoryButton({ children, ...place }: NodeAttributes & { children?: Children }) {
  const size = { width: 254, height: 64 };
  const words = { rich: true, x: 28, width: 160 } as const;
  return (
    <node name="TaskBtn" {...size} {...place}>
      <TaskBtn stateNode={at('Btn/state')} sp={at('Btn/sp')} />
      {children}
      <node name="Btn" {...size}>
        <Button click={[call(TaskBtn, 'onBtnClick')]} />
        <node name="state" {...size}>
          <TaskState
            bodylist={pictures}
            body={at('body', Sprite)}
            text={at('text', RichText)}
            text2={at('chapter', RichText)}
          />
          <Picture name="body" image={pictures[0]} />
          <Text name="chapter" look="light" size={15} y={14} height={20} {...words} />
          <Text name="text" look="light" size={18} y={-6} height={24} {...words} />
        </node>
        <RedDot name="sp" x={118} y={24} />
      </node>
    </node>
  );
}
