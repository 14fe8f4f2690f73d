public static partial class ProtoC
{
    [Record]
    public partial class MultilingualMailData
    {
        public string id;
        public byte type; // 0 plain, 1 recharge, 2 with an extra text
        /// <summary>
        /// The entry for the current region wins, then the one for language 0; with neither, title
        /// and content are empty.
        /// </summary>
        public List<MailTextContent> textContents = [];
        public int gcash;
        public int mcash;
        public int magicGas;
        public int mokuaiExp;
        public int rcash;
        public int tcash;
        public int guildGcash;
        public int contribution;
        public int vcash;
        public List<Item> items = [];
        public bool isTake;
        public bool isRead;
        public int time;
        /// <summary>
        /// Still claimable at exactly this second, and overdue from the next. The value
        /// int.MaxValue means never.
        /// </summary>
        public int deadLine;
        /// <summary>
        /// Not used for recharge mails, whose template comes from the product.
        /// </summary>
        public uint mailInfoID; // the template; 0 for none
        public UTF8String mailInfoExt;
    }

    [Record]
    public partial class MailTextContent
    {
        public byte language; // 0 is the fallback
        public UTF8String title;
        public UTF8String content;
    }
}
