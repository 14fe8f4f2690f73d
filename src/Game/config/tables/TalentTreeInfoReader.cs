/*
 * Serves talent trees by id or as one list filled on loading.
 */
namespace brav.vrk.common.etc;

public sealed class TalentTreeInfoReader : DataReader<TalentTreeInfoReader, TalentTreeInfo>
{
    private readonly List<TalentTreeInfo> m_treeList = [];

    /// <summary>
    /// Hands out the reader's own list, so a caller's change would reach all others.
    /// </summary>
    public List<TalentTreeInfo> getAllTrees() => m_treeList;

    public TalentDetail? getTalentDetail(uint treeID, uint talentID) =>
        getItem(treeID)?.talents.findFirst(talentID, static (talent, talentID) => talent.talentID == talentID);

    protected override void onLoaded() => m_treeList.AddRange(getAllItem().Values);
}
