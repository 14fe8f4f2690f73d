using brav.vrk.guild;
using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;
using static ProtoC.DYNAMIC_TYPE;

namespace game.ui.uidata.guild;

/// <summary>The dialog that lists the guild's recent events.</summary>
public sealed class GuildNews : GuildPane
{
    private readonly GuildList<(string text, int time)> m_news;

    public GuildNews(Node root, Action<bool> setLock) : base(root, setLock)
    {
        m_news = new(root.Need("List"), static row => new NewsItem(row));
        root.OnClick("Close", onClose);
    }

    /// <summary>Returns null for an entry of an unknown type, or whose parameters don't fit its type.</summary>
    public static string? describe(DynamicData entry)
    {
        var pattern = GuildNewsInfoReader.getInstance().getContentByType(entry.type);
        return ((DYNAMIC_TYPE)entry.type, GuildNewsParam.parse(entry.param)) switch
        {
            (DYT_KICK, [var officer, var member, ..]) => pattern.format(officer, member),
            (DYT_POSITION, [var officer, var member, var number, ..]) when findPosition(number) is { } position =>
                pattern.format(officer, member, GuildTexts.positionName(position)),
            (DYT_DONATE, [var donor, var number, ..]) when findDonation(number) is { } cost =>
                pattern.format(donor, cost.costItemCount, currencyOf(cost)),
            ( < DYT_COUNT and not (DYT_KICK or DYT_POSITION or DYT_DONATE), [var name, ..]) => pattern.format(name),
            _ => null,
        };
    }

    /// <summary>Loads the events again, because not every one is announced to the other members.</summary>
    public void show()
    {
        setActive(true);
        updateUI();
        Requests.send(new LoadGuildNewsCommand());
    }

    public void updateUI()
    {
        if (isShown)
            m_news.setData(guild.newsList
                .Select(static entry => (text: describe(entry) ?? "", entry.time))
                .Where(static row => row.text != ""));
    }

    private static int? findPosition(string number) =>
        uint.TryParse(number, out var position) && position < (uint)POSITION_TYPE.PT_COUNT ? (int)position : null;

    private static CostDetail? findDonation(string rowID) =>
        uint.TryParse(rowID, out var id) ? GuildDonateReader.getInstance().getItem(id)?.costs.FirstOrDefault() : null;

    private static string? currencyOf(CostDetail cost) => (DRAWING_FORGE_COST_TYPE)cost.costItemType switch
    {
        DRAWING_FORGE_COST_TYPE.DFCT_MCASH => GuildStringTable.Diamond.getText(),
        DRAWING_FORGE_COST_TYPE.DFCT_GCASH => GuildStringTable.Gold.getText(),
        _ => "",
    };

    private sealed class NewsItem(Node row) : IGuildRow<(string text, int time)>
    {
        private readonly Label m_content_lbl = row.Need<Label>("Text");
        private readonly Label m_time_lbl = row.Need<Label>("Time");

        public void setUI((string text, int time) entry, int index)
        {
            m_content_lbl.Text = entry.text;
            m_time_lbl.Text = GuildTexts.dateAndTime(entry.time);
        }
    }
}
