public static partial class ProtoC
{
    public partial class BattlePlayerControl
    {
        private BattleUnit? m_localPlayerUnit;

        /// <summary>The player on this device.</summary>
        public int localCharacterId;

        public override void open() => localCharacterId = getOwner().localPlayerID;

        public override void openFromBuff() => localCharacterId = getOwner().localPlayerID;

        public override void close() => m_localPlayerUnit = null;

        public void addPlayer(BattlePlayer player) => playerList.Add(player);

        public BattlePlayer? getPlayerDataByPlayerId(long playerID) =>
            playerList.findFirst(playerID, static (player, id) => player.characterId == id);

        public BattlePlayer? getPlayerDataByHandle(Handle handle) =>
            playerList.findFirst(handle, static (player, handle) => player.handle == handle);

        public bool hasPlayerID(long playerID) => getPlayerDataByPlayerId(playerID) != null;

        public bool removePlayerData(long playerID) =>
            getPlayerDataByPlayerId(playerID) is { } player && playerList.Remove(player);

        /// <summary>Returns the handle of a player's hero; it is invalid until the hero has joined.</summary>
        public Handle findUnitHandeByUserID(long userID) => getPlayerDataByPlayerId(userID)?.handle ?? Handle.INVALID;

        /// <summary>Returns a player's hero, or null if it isn't on the map.</summary>
        public BattleUnit? findPlayerBattleUnit(long playerID)
        {
            foreach (BattlePlayer player in playerList)
                if (player.characterId == playerID
                    && getOwner().unitPool.findActiveObject(player.handle) is { location.isInMap: true } hero)
                    return hero;
            return null;
        }

        public BattleUnit? getLocalPlayerBattleUnit() => m_localPlayerUnit ??= findPlayerBattleUnit(localCharacterId);

        /// <summary>Forgets the cached local hero, because a new one has joined.</summary>
        public void resetLocalUnit() => m_localPlayerUnit = null;
    }
}
