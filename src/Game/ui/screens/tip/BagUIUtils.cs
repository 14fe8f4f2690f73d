namespace game.ui.uidata.bag;

/// <summary>How items and what they give are put into words.</summary>
[Pending]
public static class BagUIUtils
{
    public static string getRandomAttrString(ItemGenerateAttrDetail detail, int addition, int addition2) => "";
}
