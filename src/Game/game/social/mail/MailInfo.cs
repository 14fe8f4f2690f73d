public static partial class ProtoC
{
    [Record]
    public partial class MailInfo
    {
        public uint id;
        public LangText title;
        /// <summary>
        /// For mails of type 2, mailInfoExt is formatted into this text.
        /// </summary>
        public LangText content;
    }
}
