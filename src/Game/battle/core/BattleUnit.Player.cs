using brav.vrk.battle.logic.framesynchr.command;

public static partial class ProtoC
{
    public partial class BattleUnit
    {
        private const string ROLLING = "道具分配中...";

        /// <summary>Filled when it is first asked for.</summary>
        public int playerID;

        /// <summary>The player whose hero this is; 0 for any other unit, and until the hero has come into the battle.</summary>
        public int getPlayerID()
        {
            if (playerID == 0 && (UNIT_TYPE)type == UNIT_TYPE.HT_HERO)
                playerID = (int)(m_battle.playerControl.getPlayerDataByHandle(handle)?.characterId ?? 0);
            return playerID;
        }

        /// <summary>Whether this is the hero of the signed-in player, in a battle that he fights himself.</summary>
        public bool isSelf() =>
            m_battle.frame.getFrameMode() is not (FrameSynchr.FRAME_MODE.FM_REPLAY or FrameSynchr.FRAME_MODE.FM_VALIDATE)
            && (UNIT_TYPE)type == UNIT_TYPE.HT_HERO
            && GameDataCenter.getInstance().currentAccount is { } account
            && account.userID == getPlayerID();

        /// <summary>Whether what happens to the hero is to be saved: not while the battle only catches up.</summary>
        public bool shouldSaveDB() => m_battle.frame.getFrameMode() != FrameSynchr.FRAME_MODE.FM_BUILD && isSelf();

        /// <summary>Sends the hero to the result screen, unless its team still throws the dice for an item.</summary>
        public bool tryEnterSummation()
        {
            if (isEnterSummation())
                return true;

            int teamID = getControl<UnitTeamControl>()?.id ?? 0;
            if (teamID != 0 && m_battle.team.findTeam(teamID)?.checkHasRolling(this) == true)
            {
                ToastModule.getInstance().show(StringTable.getText(ROLLING), ToastLocation.Mid, 1000);
                return false;
            }

            Cmd_Frame.enterSummation(this);
            if (m_battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_SINGLE)
                Cmd_Frame.sendPing();
            return true;
        }
    }
}
