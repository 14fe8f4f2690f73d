using game.ui.uidata.guild;

public static partial class ProtoC
{
    public partial class MemberData
    {
        public bool isInCamp => online && state == 0;

        /// <summary>The member's remark, or the nickname if there is none.</summary>
        public string shownName => string.IsNullOrEmpty(data.remarks) ? data.nickname : data.remarks;

        /// <summary>Returns the text for where the member is: offline, in the camp or on an adventure.</summary>
        public string getState() =>
            (isInCamp ? GuildStringTable.Lobby : online ? GuildStringTable.Adventure : GuildStringTable.Offline).getText() ?? "";
    }

    public partial class GuildDevelopmentData
    {
        /// <summary>Returns the level in effect at a time: the old one while the upgrade runs.</summary>
        public int getLevelAt(int now) => now < upgradeTime ? Math.Max(1, level - 1) : level;
    }

    public partial class GuildDetailData
    {
        public void setGuildName(string name) => data.name = name;

        public void setRealGuildName(string realName) => data.realName = realName;

        public string getGuildName() => data.name.ToString() ?? "";

        public string getGuildRealName() => data.realName.ToString() ?? "";

        public int getGuildLevel() => data.level;

        public void copyfrom(GuildDetailData source)
        {
            (data, notice, gcash) = (ProtoTypeClone(source.data), source.notice, source.gcash);
            development = source.development.ConvertAll(ProtoTypeClone);
            skills = source.skills.ConvertAll(ProtoTypeClone);
        }

        public void reset()
        {
            data = new() { name = "", realName = "", declaration = "", ownerName = "" };
            (notice, gcash) = ("", 0);
            development.Clear();
            skills.Clear();
        }
    }
}
