declare module '../core/panels' {
  interface Panels {
    mainUI_Scene: {
      open_choujian_scene(): void;
      open_mission_scene(): void;
      open_qiandao_Scene(): void;
    };
  }
}

export {};
