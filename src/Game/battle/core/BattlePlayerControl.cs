public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(Battle))]
    public partial class BattlePlayerControl : BattleControlBase
    {
        public List<BattlePlayer> playerList = [];
    }

    [Record]
    public partial class BattlePlayer
    {
        public uint characterId;
        public uint roleId; // the character's index on its account
        public Handle handle = Handle.INVALID; // the hero, once it is in the battle
    }
}
