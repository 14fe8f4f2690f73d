using System.Numerics;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.battle;

/// <summary>A chat bubble of at most three lines. Pressing an item link in it shows the item's tip.</summary>
public sealed partial class VRKChatOutput : Component
{
    private const int MAX_LINES = 3;
    private const int HEIGHT_PADDING = 20;

    /// <summary>The width at which a line wraps.</summary>
    [Stored] public int MAX_WIDTH = 420;
    [Stored] public int WidthPadding = 20;

    /// <summary>Indexed by the number in their link.</summary>
    private readonly List<Item> m_items = [];
    private Widget m_mainWidget;
    private Label m_content;
    private Sprite m_bg;

    public void Initialize()
    {
        m_mainWidget = Node.Need<Widget>();
        m_bg = Node.Need<Sprite>("Bg/bg");
        m_content = Node.Need<Label>("Content");
        m_content.MaxWidth = MAX_WIDTH;
        m_content.MaxLines = MAX_LINES;
        Listener.Of(m_content.Node).Pressed = onPress;
        Node.Active = false;
    }

    public void setData(List<ChatContent> contents)
    {
        resetData();
        m_content.Text = string.Concat(contents.Select(toMarkup));
        m_bg.Size = m_content.Size + new Vector2(2 * WidthPadding, HEIGHT_PADDING);
        Node.Active = true;
    }

    public void show(float alpha) => m_mainWidget.Alpha = alpha;

    public void hide() => resetData();

    public void resetData()
    {
        m_mainWidget.Alpha = 0;
        m_content.Text = "";
        m_items.Clear();
    }

    private string toMarkup(ChatContent content)
    {
        var text = ChatContentUtils.getText(content, bbcode: true);
        if (ChatContentUtils.readItem(content) is not { } item)
            return text;
        m_items.Add(item);
        return $"[item={m_items.Count - 1}]{text}[/item]";
    }

    private void onPress(Node go, bool isPressed)
    {
        if (isPressed && m_items.ElementAtOrDefault(m_content.ItemAt(Touches.LastWorldPoint)) is { } item)
            BagUIUtils.showItemTip(item, Vector3.UnitY, LocalPlayer.hero);
    }
}
