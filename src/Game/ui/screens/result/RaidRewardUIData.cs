namespace game.ui.uidata.raid;

/// <summary>Shows the rewards that the character has got.</summary>
[Pending]
public sealed class RaidRewardUIData : UIBaseData
{
    public static void open(int pageSize, bool isOverlay) { }

    /// <summary>Opens with the amulet lottery's reward type and effect, without a background or a flip.</summary>
    public static void openAmuletLottery(int pageSize) { }
}
