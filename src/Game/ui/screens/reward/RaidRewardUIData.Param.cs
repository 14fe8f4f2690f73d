namespace game.ui.uidata.raid;

public sealed partial class RaidRewardUIData
{
    /// <summary>Which background effect belongs to the popup. All but the first delay the rewards.</summary>
    public enum UIRewardType
    {
        Normal,
        Lottery,
        AmuletLottery,
        Count,
    }

    public enum ShowEffectType
    {
        NoEffect,
        Lottery,
        AmuletLottery,
        Count,
    }

    /// <summary>The argument that the popup is opened with.</summary>
    public sealed class Param
    {
        public UIRewardType type;

        /// <summary>From 1 to 10.</summary>
        public int numPerPage;

        public bool overlay;
        public bool hideBg;
        public ShowEffectType showType;

        /// <summary>Turns over the fashions that the player owns already, to show what they are converted into.</summary>
        public bool lotteryFlip;

        /// <summary>Seconds before the rewards show; -1 for as long as the background effect plays.</summary>
        public int duration = -1;
    }
}
