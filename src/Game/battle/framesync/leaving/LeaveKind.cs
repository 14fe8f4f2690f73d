namespace brav.vrk.battle.logic.framesynchr.command;

/// <summary>The <c>battleType</c> of a leave action.</summary>
public enum LeaveKind : byte
{
    NextFloor = 0,
    Transport = 1,
    Home = 3,

    /// <summary>Takes the whole team along, whether or not it stands at the exit.</summary>
    WholeTeam = 5,
    GuildBattle = 7,
    SelectCharacter = 10,
}

/// <summary>The texts that tell the server and the next battle why a hero left.</summary>
public static class LeaveReason
{
    public const string GO_NEXT = "gonext";
    public const string TRANSMIT = "transmit";
    public const string SELECT_CHARACTER = "selectChar";
    public const string TO_GUILD_BATTLE = "LobbyToGuildBattle";

    public static string forGoingHome(BattleUnit hero) => hero.attribute.hp != 0 ? "abort" : "dead";
}
