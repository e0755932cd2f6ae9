declare module '../../core/records' {
  interface GameReplies {
    /** The town enters its next era; `Id` is the building that has led it there. */
    2062: BuildingInfo;
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    cityData: OldBuildingRow;
  }
}

/** A level of a building as older screens read it, under the key that it has in `MainCityData`. */
export interface OldBuildingRow {
  /** Plain text, for where there is none in the player's language. */
  name: string;
  diss: string;
  maxitem: number;
  store: number;
  speed: number;
}
