using System.Numerics;
using brav.vrk.chat;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.battle;

/// <summary>The ticker with the latest lines of the world channel. A tap on it opens the chat.</summary>
public sealed class ChatEntrance
{
    private const int MAXLASTCHATCNT = 3;
    private const float SPRING_STRENGTH = 13;

    public Action? onClick;

    private readonly Node m_go;
    private readonly Node m_new_mark;
    private readonly Node m_shade;
    private readonly Panel m_panel;
    private readonly Vector3 m_restPosition;

    /// <summary>Entries in use come first, from oldest to newest.</summary>
    private readonly List<EntryComponent> m_entryPool;
    private int m_usedCount;

    public ChatEntrance(Node go)
    {
        m_go = go;
        m_new_mark = go.Need("Sprite/New");
        m_shade = go.Need("Sprite/Shade");
        m_panel = go.Need<Panel>("List");
        m_restPosition = m_panel.Node.LocalPosition;
        m_entryPool = [.. m_panel.Node.Children.Select(entry => new EntryComponent(entry))];
        go.OnClick("Sprite", () => onClick?.Invoke());
    }

    public void setActive(bool active) => m_go.Active = active;

    public void setNewMark(bool isShown) => m_new_mark.Active = isShown;

    /// <summary>Empties the ticker.</summary>
    public void open()
    {
        m_usedCount = 0;
        m_shade.Active = false;
        foreach (var entry in m_entryPool)
            entry.reset();
        PanelSpring.Stop(m_panel);
        m_panel.Node.LocalPosition = m_restPosition;
        m_panel.ClipOffset = Vector2.Zero;
    }

    /// <summary>Shows the newest lines of players who aren't blocked.</summary>
    public void showLastWorldChatInfo(ChatControl chat)
    {
        open();
        var newest = chat.getWorldChatInfo().Where(line => !chat.inBlackList(line.speaker)).TakeLast(MAXLASTCHATCNT);
        foreach (var line in newest.OrderBy(line => line.time))
            addWorldChatInfo(line);
    }

    public void addWorldChatInfo(ChatInfo info)
    {
        if (info.type == (byte)CHAT_CHANNEL_TYPE.CCT_WORLD)
            setChatInfo(info);
    }

    private void setChatInfo(ChatInfo info)
    {
        if (m_usedCount == m_entryPool.Count)
        {
            m_entryPool.Add(m_entryPool[0]);
            m_entryPool.RemoveAt(0);
            m_usedCount--;
        }

        var entry = m_entryPool[m_usedCount];
        entry.setChatInfo(info, top: m_usedCount == 0 ? 0 : m_entryPool[m_usedCount - 1].bottom);
        m_usedCount++;
        m_shade.Active = true;
        var offset = m_panel.MoveInside(Bounds.Of(entry.node, m_panel.Node));
        if (offset.LengthSquared() > 0.1f)
            PanelSpring.Start(m_panel, Vector3.Round(m_panel.Node.LocalPosition + new Vector3(0, offset.Y, 0)), SPRING_STRENGTH);
    }

    private sealed class EntryComponent(Node go)
    {
        private readonly Label m_name = go.Need<Label>("name");
        private readonly Label m_content = go.Need<Label>("content");

        public Node node => go;

        public float bottom => go.LocalPosition.Y - m_content.Height;

        public void reset() => m_name.Text = m_content.Text = "";

        public void setChatInfo(ChatInfo info, float top)
        {
            m_name.Text = $"{info.speaker.nickname}:";
            m_content.Text = ChatContentUtils.toSafeMarkup(info.content);
            m_name.Color = m_content.Color = ChatContentUtils.getSpeakerColor(info.speakerColor);
            go.LocalPosition = go.LocalPosition with { Y = top };
        }
    }
}
