namespace game.ui.uidata.bag;

// The item rows that give currencies their names and icons.
public static partial class ItemUIUtils
{
    public static ItemInfo? getGCashInfo() => getCurrencyInfo(UIRewardType.GCASH);

    public static ItemInfo? getMCashInfo() => getCurrencyInfo(UIRewardType.MCASH);

    public static ItemInfo? getTCashInfo() => getCurrencyInfo(UIRewardType.TCASH);

    public static ItemInfo? getRCashInfo() => getCurrencyInfo(UIRewardType.RCASH);

    public static ItemInfo? getFCashInfo() => getCurrencyInfo(UIRewardType.FCASH);

    public static ItemInfo? getVoucherCashInfo() => getCurrencyInfo(UIRewardType.VCASH);

    public static ItemInfo? getGuildCashInfo() => getCurrencyInfo(UIRewardType.GUILDCASH);

    public static ItemInfo? getGuildContributionInfo() => getCurrencyInfo(UIRewardType.CONTRIBUTION);

    public static ItemInfo? getGuildCoinInfo() => getCurrencyInfo(UIRewardType.GUILDCOIN);

    public static ItemInfo? getAmuletExpInfo() => getCurrencyInfo(UIRewardType.AMULETEXP);

    public static ItemInfo? getAmuletFragmentInfo() => getCurrencyInfo(UIRewardType.AMULETFRAGMENT);

    public static ItemInfo? getMagicGasInfo() => getCurrencyInfo(UIRewardType.MAGEXP);

    public static ItemInfo? getMokuaiExpInfo() => getCurrencyInfo(UIRewardType.MOKUAIEXP);

    public static ItemInfo? getBoPiKnifeInfo() => getCurrencyInfo(UIRewardType.BOPI);

    public static ItemInfo? getCurrencyInfo(UIRewardType type) =>
        getCurrencyID(type) is { } id ? ItemReader.getInstance().getItem(id) : null;

    /// <summary>Returns null for a kind of reward that isn't a currency.</summary>
    public static uint? getCurrencyID(UIRewardType type)
    {
        GlobalConfigReader config = GlobalConfigReader.getInstance();
        return type switch
        {
            UIRewardType.GCASH => config.ui_gold_id,
            UIRewardType.MCASH => config.ui_diamond_id,
            UIRewardType.TCASH => config.ui_token_id,
            UIRewardType.RCASH => config.ui_rcash,
            UIRewardType.FCASH => config.ui_fCash_id,
            UIRewardType.VCASH => config.ui_voucherCash_id,
            UIRewardType.GUILDCASH => config.ui_guildCash_id,
            UIRewardType.CONTRIBUTION => config.ui_guildContribution_id,
            UIRewardType.GUILDCOIN => config.ui_guildCoin_id,
            UIRewardType.AMULETEXP => config.ui_amulet_exp_id,
            UIRewardType.AMULETFRAGMENT => config.ui_amulet_fragment_id,
            UIRewardType.MAGEXP => config.ui_MagGas_id,
            UIRewardType.MOKUAIEXP => config.ui_MagExp_id,
            UIRewardType.BOPI => config.ui_bopi_id,
            _ => null,
        };
    }
}
