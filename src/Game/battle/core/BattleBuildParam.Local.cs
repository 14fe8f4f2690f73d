public static partial class ProtoC
{
    public partial class BattleBuildParam
    {
        public FrameSynchr.FRAME_MODE frameMode;

        /// <summary>The JSON of the dead player that lies on the floor. It arrives in several messages.</summary>
        public string corpse = "";

        public bool isTeamAdventure() =>
            (BATTLEFIELD_TYPE)type == BATTLEFIELD_TYPE.BFT_ADVENTURE && (PlayMode)body.adventure.mode == PlayMode.Team;
    }
}
