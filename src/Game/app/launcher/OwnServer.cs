/// <summary>What became of the server that the program starts for itself.</summary>
public enum OwnServerState
{
    /// <summary>It runs.</summary>
    Ready,

    /// <summary>It runs, but the player's progress was damaged and begins anew. The detail names the file that is kept.</summary>
    Damaged,

    /// <summary>It runs, but a part of the player's progress is lost. The detail lists the kinds, separated by spaces.</summary>
    Restored,

    /// <summary>Another game is using the same progress.</summary>
    InUse,

    /// <summary>The progress can't be written, such as on a full disk.</summary>
    Unwritable,

    /// <summary>It has ended. The detail says why.</summary>
    Failed,
}

public readonly record struct OwnServerReport(OwnServerState state, string detail = "");
