public static partial class ProtoC
{
    /// <summary>The older form of a mail, in one language. The mailbox holds <see cref="MultilingualMailData"/> instead.</summary>
    [Record]
    public partial class MailData
    {
        public string id;
        public byte type;
        public UTF8String title;
        public UTF8String content;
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
        public int deadLine;
        public uint mailInfoID;
    }

    /// <summary>The server's definition of a mail to many players.</summary>
    [Record]
    public partial class GlobalMailData
    {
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
        public List<uint> items = [];
        public List<uint> generateRules = [];
        public int startTime;
        public int endTime;
        public string operationName;
        public uint mailInfoID;
        public UTF8String mailInfoExt;
    }

    [Record]
    public partial class GlobalMailInfo
    {
        public uint id;
        public string title;
        public string content;
    }
}
