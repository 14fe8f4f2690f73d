using Engine.Widgets;
using game.ui.uidata.battle;

namespace game.ui.uidata.chat;

/// <summary>
/// A one-line text field with item links. While it has the focus a link is only its visible text, which can be edited like
/// any other; when the focus leaves, the links that are intact get their markup back and the others lose their items.
/// </summary>
public sealed partial class FChatInput : TextInput
{
    public const int ATTACH_ITEM_MAX_COUNT = 5;

    private readonly Item?[] m_attachedItems = new Item?[ATTACH_ITEM_MAX_COUNT];

    /// <summary>The value with its markup, while the field has the focus.</summary>
    private string? m_cachedValue;

    /// <summary>Keeps the text on focus, because typing over it would take the links away.</summary>
    public FChatInput() => SelectsAllOnFocus = false;

    protected override int HiddenLength =>
        m_cachedValue != null ? 0 : m_attachedItems.Count(item => item != null) * ItemLinks.MARKUP_LENGTH;

    /// <summary>Appends a link. Returns false if all slots are taken or its name doesn't fit.</summary>
    public bool AttachItem(Item item)
    {
        RemoveFocus();
        var slot = Array.IndexOf(m_attachedItems, null);
        if (slot < 0)
            return false;
        var link = ItemLinks.create(slot, item);
        if (!CheckLimit(Value.Length + link.Length - ItemLinks.MARKUP_LENGTH))
            return false;
        m_attachedItems[slot] = item;
        Append(link);
        return true;
    }

    public void AttachText(string text) => Append(text);

    public void ClearAttachedItem() => Array.Clear(m_attachedItems);

    public void RemoveFocus() => IsSelected = false;

    /// <summary>Returns the text, with its links also while it is being edited, and the linked items.</summary>
    public FChatContent toContent()
    {
        var text = m_cachedValue == null ? Value : ItemLinks.restore(m_cachedValue, Value);
        var content = new FChatContent { content = text, attachedItem = [] };
        for (var slot = 0; slot < m_attachedItems.Length; slot++)
            if (m_attachedItems[slot] is { } item && ItemLinks.contains(text, slot))
                content.attachedItem.Add(new FChatItem { index = (byte)slot, item = item });
        return content;
    }

    public override void OnSelect(bool isSelected)
    {
        if (isSelected)
            stripLinks();
        else
            restoreLinks();
        base.OnSelect(isSelected);
    }

    protected override void ShowText()
    {
        var showsLinks = m_cachedValue == null && Value.Length > 0;
        Label?.HasTags = showsLinks;
        base.ShowText();
        if (showsLinks)
            Label?.Text = ChatContentUtils.toSafeMarkup(toContent());
    }

    private void stripLinks()
    {
        m_cachedValue ??= Value;
        ReplaceSilently(Markup.Strip(Value));
    }

    private void restoreLinks()
    {
        if (m_cachedValue == null)
            return;
        ReplaceSilently(ItemLinks.restore(m_cachedValue, Value));
        m_cachedValue = null;
        for (var slot = 0; slot < m_attachedItems.Length; slot++)
            if (!ItemLinks.contains(Value, slot))
                m_attachedItems[slot] = null;
    }
}
