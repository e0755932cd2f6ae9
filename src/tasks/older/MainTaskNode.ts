import { Component, type DragonBones, type Label, type Node, scenes } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import type { PlayerRecord } from '../../core/records';
import type { TextId } from '../../core/tables/rows';
import { readList, tables } from '../../core/tables/tables';
import type { playerInfomation } from '../../home/player/playerInfomation';
import { celebrate } from '../../ui/rewards/celebrate';
import { missionItem } from '../missionItem';
import type { ShownTask, TaskEntry } from '../records';
import { MainTaskCommon } from './MainTaskCommon';
import { MainTaskCommonData, TaskShow } from './MainTaskCommonData';

declare module '../../core/tables/rows' {
  interface Tables {
    MissionData: OldTaskRow;
  }
}

interface OldTaskRow {
  Id: number;
  NameId: TextId;
  DesId: TextId;
  tot: number;
  /** JSON: `GoodsText`, the reward. */
  jl: string;
}

const CHIEF = 1;

/** From this level on the story goes through it. */
const STORY_LEVEL = 4;

/** The player and the village chief talk about a task, which may pay afterwards. `MainTaskCommonData` says which. */
export class MainTaskNode extends Component {
  /** Catches the touches. */
  touchNode!: Node;
  userNode!: DragonBones;
  leaderNode!: DragonBones;
  dialogNode!: Node;
  dialogLabel!: Label;
  /** The names of the chief and of the player. */
  name1!: Label;
  name2!: Label;
  /** Holds a `missionItem`. */
  taskInfoNode!: Node;
  closeNode!: Node;

  private talk: MainTaskCommon | null = null;

  override onLoad(): void {
    const { leaderNode } = this;
    const wait = (): void => void leaderNode.play('wait', { loop: true });
    leaderNode.end.push(({ animation }) => {
      if (animation !== 'wait') wait();
    });
    wait();
    this.touchNode.on('touchEnd', this.onTouch, this);
    const player = CommonData.getPlayerInfo();
    if (!player)
      CommonData.setPlayerInfo({
        AdvenId: 0,
        NickName: 'Hello',
        CityGuideItems: [] as number[],
      } as PlayerRecord);
    else if (player.Level < STORY_LEVEL) this.node.active = false;
  }

  override onEnable(): void {
    this.initTask();
  }

  initTask(): void {
    this.taskInfoNode.active = false;
    this.closeNode.active = false;
    switch (MainTaskCommonData.getTaskType()) {
      case TaskShow.talk:
        this.begin(1, () => this.end());
        break;
      case TaskShow.reward:
        this.begin(2, () => void this.onGetMissionReword());
        break;
      case TaskShow.task:
        this.unShowDialog();
        this.showTask();
        break;
      default:
        this.node.active = false;
    }
  }

  onClose(): void {
    AudioMng.running.playCancel();
    this.node.active = false;
  }

  private begin(type: number, end: () => void): void {
    this.name2.text = `${CommonData.getPlayerInfo()?.NickName}:`;
    this.talk = new MainTaskCommon(this.taskId, type, (line) => this.initDialog(line), end);
  }

  private initDialog(id: number): void {
    const line = tables.MainTaskDialogData[id];
    if (!line) return;
    const isChief = line.role === CHIEF;
    this.dialogNode.active = true;
    for (const shown of [this.leaderNode, this.name1]) shown.node.active = isChief;
    for (const shown of [this.userNode, this.name2]) shown.node.active = !isChief;
    (isChief ? this.leaderNode : this.userNode).play(line.action);
    if (line.action === 'singsong') AudioMng.running.playSong();
    this.dialogLabel.text = CommonData.set_lg_func(line.TalkId);
  }

  private onTouch(): void {
    if (this.dialogNode.active) this.talk?.updateDialogStep();
  }

  private unShowDialog(): void {
    this.dialogNode.active = false;
  }

  private end(): void {
    this.node.active = false;
    MainTaskCommonData.doCallBack();
  }

  // The task

  private async onGetMissionReword(): Promise<void> {
    this.unShowDialog();
    const task = await this.showTask();
    if (task) this.row.set_finish_fun(() => this.onMissonOK(task));
  }

  /** Settles with what the row shows; nothing where the server has none. */
  private async showTask(): Promise<ShownTask | null> {
    this.taskInfoNode.active = true;
    this.closeNode.active = true;
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2050, TaskId: this.taskId });
    const [entry] = ErrorCode === 0 ? Data.Items : [];
    if (!entry || !this.exists) return null;
    const task = this.getMissionData(entry);
    this.row.initContent(task);
    return task;
  }

  private getMissionData(entry: TaskEntry): ShownTask {
    const row = tables.MissionData[this.taskId];
    const words = {
      title: CommonData.set_lg_func(row?.NameId ?? 0),
      content: CommonData.set_lg_func(row?.DesId ?? 0),
    };
    // Only a table or a server that tells the state of the task gives its row a button.
    const none = { Id: entry.TaskId, tot: 0, TS: 0 };
    return { ...none, ...row, ...words, ...entry, jl: readList(row?.jl) };
  }

  private async onMissonOK({ Id, jl }: ShownTask): Promise<void> {
    this.taskInfoNode.active = false;
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2051, Id });
    if (ErrorCode !== 0) {
      this.taskInfoNode.active = true;
      return;
    }
    CommonData.setPlayerInfo(Data.Player);
    await celebrate(this, jl);
    scenes.running
      .find('Canvas/playerInfomation')
      ?.get<playerInfomation>('playerInfomation')
      ?.set_user_info(Data.Player);
    this.end();
  }

  private get taskId(): number {
    return MainTaskCommonData.getTaskId() ?? 0;
  }

  private get row(): missionItem {
    return this.taskInfoNode.getAllBelow<missionItem>(missionItem)[0]!;
  }
}
