using game.ui.uidata.bag;

namespace brav.vrk.common.etc;

public sealed class AmuletLevelAttrInfoReader : DataReader<AmuletLevelAttrInfoReader, AmuletLevelAttrInfo>
{
    /// <summary>Returns the id of an amulet's fixed attributes at a level, or 0 if it has none.</summary>
    public uint getAttrByItemID(uint itemID, int level) =>
        getItem(itemID)?.AmuletAttrLevelList.findLevel(level, static detail => detail.level)?.attr ?? 0;

    public string getAttrDescByItemID(uint itemID, int level) =>
        getAttrByItemID(itemID, level) is var attr and not 0
        && ItemGenerateAttrReader.getInstance().getItem(attr)?.detailList is [var detail, ..]
            ? BagUIUtils.getRandomAttrString(detail, 0, 0)
            : "";
}
