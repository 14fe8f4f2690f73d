using Engine;
using Engine.Widgets;

namespace game.ui.uidata.chat;

/// <summary>The tabs of the chat panel, in the order of the template.</summary>
public enum ChannelType
{
    World,
    Team,
    MPRaid,
    Friend,
    Stranger,
    Blacklist,
    Guild,
    Count,
}

/// <summary>The chat panel's tab strip with its unread dots.</summary>
public sealed class ChatChannelComponent
{
    private readonly Grid m_grid;
    private readonly Toggle[] m_tabs;
    private readonly Action<ChannelType> m_onSelectOption;

    public ChatChannelComponent(Node go, Action<ChannelType> onSelectOption)
    {
        m_grid = go.Need<Grid>();
        m_onSelectOption = onSelectOption;
        m_tabs = go.bindToggles(index => select((ChannelType)index));
    }

    /// <summary>Acts as a tap on the tab.</summary>
    public void select(ChannelType channel)
    {
        m_onSelectOption(channel);
        m_tabs[(int)channel].Value = true;
    }

    public void setChannelActive(ChannelType channel, bool active)
    {
        tabOf(channel).Active = active;
        m_grid.Reposition();
    }

    public void setNewInfoActive(ChannelType channel, bool active) => tabOf(channel).Need("New").Active = active;

    private Node tabOf(ChannelType channel) => m_tabs[(int)channel].Node;
}
