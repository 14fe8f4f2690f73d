public static partial class ProtoC
{
    /// <summary>How the player goes into the dungeon.</summary>
    public enum PlayMode : byte
    {
        Alone,
        Classical,
        Team,
        Count,
    }
}
