namespace brav.vrk.battle.logic;

/// <summary>Gathers what the server checks a battle by.</summary>
[Pending]
[RegisterControl(typeof(Battle), Routine = true)]
public partial class ValidateControl : BattleControlBase
{
    public bool isKilledBoss;
    public bool goldCheat;

    /// <summary>Notes equipment that a boss has dropped.</summary>
    public void addBossDrop(Item item) { }

    /// <summary>Whether the server is still validating the player's last battle.</summary>
    public bool isLocked(uint playerID) => false;

    public ValidateInfo getGainInfo(int playerID) => new();
}

/// <summary>What a hero took out of the battle.</summary>
[Pending]
public sealed class ValidateInfo
{
    public readonly List<Message> gains = [];
}
