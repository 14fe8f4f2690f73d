using System.Globalization;
using brav.vrk.battle.logic.reward.etc;

public static partial class ProtoC
{
    public partial class PayInfo
    {
        /// <summary>How many units of <see cref="money"/> make one of the currency.</summary>
        public const uint CENTS = 100;

        /// <summary>A voucher is worth one unit of the currency.</summary>
        public int getVoucherPrice() => (int)((money + CENTS - 1) / CENTS);

        public string getProductPrice() => xstring.get().format(
            CommonStringTable.PayPrice!, ((decimal)money / CENTS).ToString(money % CENTS == 0 ? "F0" : "F2", CultureInfo.InvariantCulture));

        public string getProductName() => getFirstBand().nameInfo?.name.getText() ?? "";

        public string getProductDesc() => getFirstBand().nameInfo?.descText.getText() ?? "";

        /// <summary>Returns the reward bag whose name and picture stand for the product.</summary>
        public RewardBagInfo getRewardBag() => RewardBagReader.getInstance().getItem(getFirstBand().rewards[0].items[0])!;

        private RewardGroupLevelItem getFirstBand() => RewardGroupReader.getInstance().getServerRewardGroupLevelItem(rewards[0]);
    }
}
