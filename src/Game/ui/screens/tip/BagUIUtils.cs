using brav.vrk.battle.logic.attribute;

namespace game.ui.uidata.bag;

/// <summary>How items and what they give are put into words.</summary>
[Pending]
public static class BagUIUtils
{
    public static string getRandomAttrString(ItemGenerateAttrDetail detail, int addition, int addition2) => "";

    /// <summary>As players know it; the identifier for an attribute that is never shown.</summary>
    public static string getAttributeName(byte type) =>
        AttributeSortInfoReader.getInstance().getAttributInfo((BATTLE_ATTRIBUTE_TYPE)type)?.CHN_name.getText()
        ?? ((BATTLE_ATTRIBUTE_TYPE)type).ToString();

    /// <summary>The lines that tell a magic block's attributes at a level.</summary>
    /// <param name="generateID">Only those of one origin; 0 for all.</param>
    [Pending]
    public static string getMokuaiAttr(PyxoArray<MokuaiAttr> attrs, byte level, bool useBBCode, uint generateID = 0) => "";
}
