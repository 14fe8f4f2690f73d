namespace game.ui.uidata.talent;

[Pending]
public sealed partial class TalentUIData
{
    /// <summary>One talent tree.</summary>
    public sealed partial class TalentTabData
    {
        /// <summary>The tree's position in its table; its id is one more.</summary>
        public uint index;

        /// <summary>The items whose handbook entries unlock the tree.</summary>
        public List<uint> unlockItems = [];
    }

    public sealed partial class TalentTypeData
    {
        /// <summary>One node of a tree with its learned level.</summary>
        public sealed class TalentInfo
        {
            public byte level;
            public uint treeID;
            public TalentDetail talent;
        }
    }
}
