namespace game.ui.uidata.battle;

/// <summary>The result of the hero's part in a battle.</summary>
[Pending]
public sealed class BattleEndUIData : UIBaseData
{
    public enum EndType
    {
        Dead,
        Pass,
        Home,
        WujinDead,
        WujinDead_SubRefresh,
        GuildBattleContinue,
        GuildBattleEnd,
        Count,
    }
}
