namespace LocalServer.Game;

/// <summary>The results of a character that rankings are made from.</summary>
[Record]
public sealed partial class BestResults
{
    public byte difficulty;
    public int floor; // 0 until one is reached
    public int floorReachedAt;

    /// <summary>The fastest pass for each checkpoint, sub-level and weapon type.</summary>
    public List<Pass> passes = [];

    public void Add(Pass pass)
    {
        if (passes.Exists(known => known.Rivals(pass) && known.seconds <= pass.seconds))
            return;
        passes.RemoveAll(pass.Rivals);
        passes.Add(pass);
    }

    /// <summary>A pass of a checkpoint of endless mode.</summary>
    [Record]
    public sealed partial class Pass
    {
        public int checkPoint;
        public byte subItem;
        public byte weaponType; // held at the end
        public bool keptWeaponType; // only such passes count for a weapon's ranking
        public int seconds;
        public int passedAt;

        public bool IsComplete => EndlessInfoReader.getInstance().isComplete(new() { checkPoint = checkPoint, subItem = subItem });

        public bool Rivals(Pass other) =>
            (checkPoint, subItem, weaponType, keptWeaponType) == (other.checkPoint, other.subItem, other.weaponType, other.keptWeaponType);
    }
}
