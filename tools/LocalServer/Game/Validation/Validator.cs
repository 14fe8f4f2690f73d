namespace LocalServer.Game;

/// <summary>A connected validator and the report that it is sending.</summary>
public sealed class Validator(GameServer game)
{
    public GameServer Game => game;

    /// <summary>The battle being validated; empty while the validator is idle.</summary>
    public string BattleID { get; private set; } = "";

    public List<HeroReport> Heroes { get; } = [];

    /// <summary>The hero that incoming messages refer to.</summary>
    public HeroReport Hero => Heroes.LastOrDefault() ?? throw new Refusal();

    public void Assign(string battleID)
    {
        BattleID = battleID;
        Heroes.Clear();
    }
}

/// <summary>What a validator has computed for one hero's leave.</summary>
public sealed class HeroReport(P_CB_ValidateGain_Ntf head)
{
    /// <summary>What a replay notes when a pass is claimed for an unpassed floor, or by a hero who wasn't there.</summary>
    private static readonly string[] FalsePassMarks = ["cheat pass", "miss pass"];

    public int UserID => head.userID;

    public uint Frame => head.frameNum;

    public bool HasFalsePass => FalsePassMarks.Any(head.useDebugCommand.Contains);

    /// <summary>Whether the client has claimed a pass that the replay confirms. Set before the findings are raised.</summary>
    public bool HasPassed { get; set; }

    public List<string> Fingerprints { get; } = [];

    /// <summary>Factories of the events to raise, unless the leave has been settled before. They can return null.</summary>
    public List<Func<Player, ServerEvent?>> Findings { get; } = [];

    /// <summary>Stays empty unless the hero left dead.</summary>
    public List<byte> Corpse { get; } = [];

    public bool HasDied => Corpse.Count > 0;
}
