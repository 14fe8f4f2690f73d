namespace brav.vrk.battle.logic.net.command;

/// <summary>Why the player enters a battle. These texts are sent to the server.</summary>
public static class BattleReason
{
    public const string LOGIN = "login";
    public const string RECONNECT = "reconnect";
    public const string AUTO_SAVE = "autosave";
    public const string GO_HOME = "gohome";
    public const string GO_NEXT = "gonext";
    public const string GUILD_BATTLE = "GuildBattle";
    public const string OUT_OF_SYNC = "out-sync";
    public const string DAMAGED_SAVE = "damaged-save";
    public const string RESET = "reset";
}
