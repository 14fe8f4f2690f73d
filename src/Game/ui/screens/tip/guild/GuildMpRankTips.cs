using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The guild and the team behind an entry of the raid ranking.</summary>
public sealed class GuildMpRankTips(Node go) : BaseTips<RaidRankData>(go)
{
    private readonly Label m_title_lbl = go.Need<Label>("Anchor/Name");
    private readonly Label[] m_playerNames =
        [.. go.Need("Anchor/Info/playerNames").Children.Select(static row => row.Need<Label>())];

    protected override void resetActive()
    {
        foreach (var label in m_playerNames)
            label.Node.Active = false;
    }

    protected override void setData(RaidRankData entry)
    {
        setLine(m_title_lbl, entry.guildRealName);
        foreach (var (label, member) in m_playerNames.Zip(entry.userList))
            setLine(label, member.nickname);
    }
}
