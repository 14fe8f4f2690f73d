using brav.vrk.battle.logic.framesynchr.command;

public static partial class ProtoC
{
    public partial class BattleUnit
    {
        private const string ROLLING = "道具分配中...";

        /// <summary>Cached on first use.</summary>
        public int playerID;

        /// <summary>Returns the id of the hero's player; 0 for other units and for a hero that hasn't joined yet.</summary>
        public int getPlayerID()
        {
            if (playerID == 0 && (UNIT_TYPE)type == UNIT_TYPE.HT_HERO)
                playerID = (int)(m_battle.playerControl.getPlayerDataByHandle(handle)?.characterId ?? 0);
            return playerID;
        }

        /// <summary>Whether this is the signed-in player's hero. Always false in a replay and in the validator.</summary>
        public bool isSelf() =>
            m_battle.frame.getFrameMode() is not (FrameSynchr.FRAME_MODE.FM_REPLAY or FrameSynchr.FRAME_MODE.FM_VALIDATE)
            && (UNIT_TYPE)type == UNIT_TYPE.HT_HERO
            && GameDataCenter.getInstance().currentAccount is { } account
            && account.userID == getPlayerID();

        /// <summary>Whether changes to the hero go to the account: like <see cref="isSelf"/>, but false while catching up.</summary>
        public bool shouldSaveDB() => m_battle.frame.getFrameMode() != FrameSynchr.FRAME_MODE.FM_BUILD && isSelf();

        /// <summary>Whether the hero has rolled for an item that its team hasn't given away yet.</summary>
        public bool hasRolled() => asHero().team.getTeam()?.checkHasRolling(this) == true;

        /// <summary>Sends the hero to the result screen, unless its team is still rolling for an item.</summary>
        public bool tryEnterSummation()
        {
            if (isEnterSummation())
                return true;

            if (hasRolled())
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
