using brav.vrk.handbook;
using brav.vrk.talent;

namespace game.ui.uidata.talent;

public sealed partial class TalentUIData
{
    public enum TabState
    {
        CLICK, // being viewed
        NORMAL,
        LIMIT, // too few of its handbook entries are unlocked
        NEED_UNLOCK, // available, but never opened on this device
    }

    public enum PrayType
    {
        Common,
        Special,
    }

    /// <summary>One talent tree.</summary>
    public sealed class TalentTabData
    {
        /// <summary>The tree's position in its table; its id is one more.</summary>
        public uint index;

        /// <summary>The items whose handbook entries unlock the tree.</summary>
        public List<uint> unlockItems = [];

        /// <summary>By talent type.</summary>
        public TalentTypeData[] talentDatas = [];

        /// <summary>Never <see cref="TabState.CLICK"/>: the screen knows which tree it shows.</summary>
        public TabState state;

        public uint treeID => index + 1;

        public IEnumerable<TalentTypeData.TalentInfo> nodes => talentDatas.SelectMany(static column => column.infoList);

        public static TalentTabData create(TalentTreeInfo tree) => new()
        {
            index = tree.id - 1,
            unlockItems = HandBookInfoReader.getInstance().getUnlockTreeItemList(tree.id) ?? [],
            talentDatas =
            [
                .. Enumerable.Range(0, (int)TALENT_TYPE.TT_COUNT).Select(type => new TalentTypeData(tree, (TALENT_TYPE)type)),
            ],
        };

        public TalentTreeInfo getInfo() => TalentTreeInfoReader.getInstance().getItem(treeID)!;

        public bool isAvailable(HandBookControl handbook) => handbook.getUnlockCountByTreeID(treeID) >= getInfo().needUnlockCount;

        /// <summary>Reads the levels and the state again.</summary>
        public void update(TalentControl talents, HandBookControl handbook)
        {
            foreach (TalentTypeData.TalentInfo node in nodes)
                node.level = talents.getLevelByID(treeID, node.talent.talentID);
            if (!isAvailable(handbook))
                state = TabState.LIMIT;
            else if (talents.checkTalentUpgraded(treeID) || talents.checkUnlocked(treeID))
                state = TabState.NORMAL;
            else
                state = TabState.NEED_UNLOCK;
        }
    }

    /// <summary>A tree's talents of one type.</summary>
    public sealed class TalentTypeData(TalentTreeInfo tree, TALENT_TYPE type)
    {
        public readonly List<TalentInfo> infoList =
        [
            .. tree.talents.Where(detail => TalentInfoReader.getInstance().getItem(detail.talentID)?.type == (uint)type)
                .Select(detail => new TalentInfo { treeID = tree.id, talent = detail }),
        ];

        /// <summary>One node of a tree with its learned level.</summary>
        public sealed class TalentInfo
        {
            public byte level;
            public uint treeID;
            public TalentDetail talent;

            public ProtoC.TalentInfo getInfo() => TalentInfoReader.getInstance().getItem(talent.talentID)!;
        }
    }
}
