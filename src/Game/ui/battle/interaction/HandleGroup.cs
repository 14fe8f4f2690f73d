using System.Runtime.InteropServices;

namespace game.ui.uidata.battle;

/// <summary>What the interaction button can act on; of all that are in reach, the highest wins.</summary>
public enum HandleLevel
{
    Less,
    EventCorpse,
    EventTwoSideMechanism,
    BoPi,
    EventSoul,
    EventCurse,
    EventHero,
    EventExit,
    EventTaoismcompass,
    EventNormal,
    PickItem,
    ActiveNpc,
    SaveFriend,
    Count,
}

/// <summary>The units in reach on one level, and the HUDs that they have in this frame.</summary>
internal sealed class HandleGroup(HandleLevel level)
{
    private readonly List<Handle> m_handles = new(4);
    private readonly List<IHudNotice> hudNotices = new(4);

    public HandleLevel handleLevel => level;

    public ReadOnlySpan<Handle> handles => CollectionsMarshal.AsSpan(m_handles);

    public bool isEmpty => m_handles.Count == 0;

    public bool contains(IHudNotice notice) => hudNotices.Contains(notice);

    public void add(Handle handle, IHudNotice notice)
    {
        m_handles.Add(handle);
        hudNotices.Add(notice);
    }

    public void reset()
    {
        setNotice(false);
        m_handles.Clear();
        hudNotices.Clear();
    }

    public void setNotice(bool active)
    {
        foreach (var notice in hudNotices)
            notice.setNoticeActive(active);
    }
}
