namespace brav.vrk.talent.e;

/// <summary>The player asks for a talent's next level.</summary>
public sealed class OnClickLevelUpEvent : EventBase
{
    public uint talentID;
    public uint treeID;
    public byte curLevel;
}
