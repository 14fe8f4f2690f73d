using brav.localization;
using brav.vrk.battle.logic.mail.etc;
using brav.vrk.battle.logic.reward.etc;

public static partial class ProtoC
{
    // The texts of a mail and its place in the mailbox.
    public partial class MultilingualMailData
    {
        public const byte TYPE_PLAIN = 0;

        /// <summary>Delivers a purchase; its title is the id of the product.</summary>
        public const byte TYPE_RECHARGE = 1;

        /// <summary>Fills its template with <see cref="mailInfoExt"/>.</summary>
        public const byte TYPE_WITH_TEXT = 2;

        /// <summary>The <see cref="deadLine"/> of a mail that never expires.</summary>
        public const int NO_DEADLINE = int.MaxValue;

        /// <summary>The <see cref="MailInfo"/> row of a mail with what the bags had no room for.</summary>
        public const uint OVERFLOW = 4;

        /// <summary>The <see cref="MailInfo"/> row that says that an update has restarted the player's floor.</summary>
        public const uint FLOOR_RESTARTED = 5;

        /// <summary>The <see cref="MailInfo"/> row that says that a pass from before an update counts.</summary>
        public const uint PASS_KEPT = 6;

        private const byte FALLBACK_LANGUAGE = 0;

        public bool isEverlasting => deadLine == NO_DEADLINE;

        public bool isOverDue => deadLine < brav.time.now();

        public bool isClaimable => !isTake && !isOverDue;

        private PayInfo? product => PayReader.getInstance().getItemByProductID(getLanguageTitle());

        /// <summary>Orders unexpired mails first, then untaken, unread and newer ones.</summary>
        public static int compare(MultilingualMailData a, MultilingualMailData b)
        {
            foreach (var order in (ReadOnlySpan<int>)[sortByIsOverDue(a, b), sortByIsToken(a, b), sortByIsRead(a, b), sortByTime(a, b)])
                if (order != 0)
                    return order;
            return string.CompareOrdinal(b.id, a.id);
        }

        public static int sortByIsOverDue(MultilingualMailData a, MultilingualMailData b) =>
            a.isOverDue || b.isOverDue ? b.deadLine.CompareTo(a.deadLine) : 0;

        public static int sortByIsToken(MultilingualMailData a, MultilingualMailData b) => a.isTake.CompareTo(b.isTake);

        public static int sortByIsRead(MultilingualMailData a, MultilingualMailData b) => a.isRead.CompareTo(b.isRead);

        public static int sortByTime(MultilingualMailData a, MultilingualMailData b) => b.time.CompareTo(a.time);

        /// <summary>Returns the mail's template, or null if it brings its own text.</summary>
        public MailInfo? getInfo() => MailReader.getInstance().getItem(mailInfoID);

        public MailTextContent? getMailTextContent() =>
            textContents.Find(text => text.language == LocalizationConfigure.region)
            ?? textContents.Find(text => text.language == FALLBACK_LANGUAGE);

        public string getLanguageTitle() => getMailTextContent()?.title ?? "";

        public string getLanguageContent() => getMailTextContent()?.content ?? "";

        public string getTitle() => type switch
        {
            TYPE_PLAIN => getInfo()?.title.getText() ?? getLanguageTitle(),
            TYPE_RECHARGE => getRechargeTitle(),
            TYPE_WITH_TEXT => getInfo()?.title.getText(),
            _ => null,
        } ?? "";

        public string getContent() => type switch
        {
            TYPE_PLAIN => getInfo()?.content.getText() ?? getLanguageContent(),
            TYPE_RECHARGE => getRechargeInfo()?.content.getText(),
            TYPE_WITH_TEXT => getInfo()?.content.format((string?)mailInfoExt ?? ""),
            _ => null,
        } ?? "";

        private MailInfo? getRechargeInfo() => product is { } bought ? MailReader.getInstance().getItem(bought.mailInfoID) : null;

        private string? getRechargeTitle()
        {
            if (product?.rewards is not [var rewardID, ..])
                return null;
            var name = RewardGroupReader.getInstance().getServerRewardGroupLevelItem(rewardID).nameInfo.name;
            return getRechargeInfo()?.title.format(name.getText() ?? "");
        }
    }
}
