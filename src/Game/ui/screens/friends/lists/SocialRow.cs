using brav.vrk.guild;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.friend;

/// <summary>A row of a list of players or guilds: a name with its level, and below it a second name with a number.</summary>
public abstract class SocialRow<TEntry>(Node go)
{
    private readonly Label m_name = go.Need<Label>("Name");
    private readonly Label m_level = go.Need<Label>("Level/Num");
    private readonly Label m_secondName = go.Need<Label>("SecondName");
    private readonly Label m_number = go.Need<Label>("Number");

    public TEntry DescInfo { get; private set; } = default!;

    /// <summary>The index of the entry that the row shows.</summary>
    public int RealIndex { get; private set; } = -1;

    public Node getTransform() => go;

    public void setData(TEntry entry, int realIndex)
    {
        DescInfo = entry;
        RealIndex = realIndex;
        show(entry);
    }

    protected abstract void show(TEntry entry);

    protected void showTexts(string? name, int level, string? secondName, int number)
    {
        m_name.Text = name;
        m_level.Text = $"{level}";
        m_secondName.Text = secondName;
        m_number.Text = $"{number}";
    }
}

/// <summary>A row that can be selected, and that tells where its player is.</summary>
public abstract class SelectableRow<TEntry>(Node go) : SocialRow<TEntry>(go)
{
    private readonly Sprite m_select = go.Need<Sprite>("Select");

    public bool isSelected
    {
        get => m_select.Enabled;
        set => m_select.Enabled = value;
    }

    protected Label stateLabel { get; } = go.Need<Label>("State");
}

public sealed class FriendItem(Node go) : SelectableRow<FriendDesc>(go)
{
    protected override void show(FriendDesc entry)
    {
        var character = entry.shownCharacter ?? new();
        showTexts(character.nickname, character.level, entry.name, character.achievementStarNum);
        stateLabel.Text = (FRIEND_STATE)entry.state switch
        {
            _ when entry.offline => FriendUIStringTable.STATE_OFFLINE,
            FRIEND_STATE.FS_IDLE => FriendUIStringTable.STATE_IDLE,
            FRIEND_STATE.FS_BATTLE => FriendUIStringTable.STATE_BATTLE,
            _ => "ErrorText",
        };
    }
}

public sealed class InviteItem(Node go) : SocialRow<FriendDesc>(go)
{
    protected override void show(FriendDesc entry)
    {
        var character = entry.shownCharacter ?? new();
        showTexts(character.nickname, character.level, entry.name, character.achievementStarNum);
    }
}

public sealed class GuildInviteItem(Node go) : SocialRow<GuildControl.GuildInviteDesc>(go)
{
    protected override void show(GuildControl.GuildInviteDesc entry) =>
        showTexts(entry.guildName, entry.guildLevel, entry.presidentName, entry.presidentLevel);
}

public sealed class GuildMemberItem(Node go) : SelectableRow<GuildControl.MemberDesc>(go)
{
    protected override void show(GuildControl.MemberDesc entry)
    {
        showTexts(entry.name, entry.level, entry.guildName, entry.guildLevel);
        stateLabel.Text = entry.state;
    }
}
