using System.Globalization;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A tip that begins with an item's name and has its description.</summary>
public abstract class NamedItemTips<TData>(Node go) : BaseTips<TData>(go)
{
    protected readonly Label m_explain = go.Need<Label>("Anchor/Info/explain");

    private readonly Label m_name = go.Need<Label>("Anchor/Info/name");

    /// <summary>Returns null for an item without a cooldown.</summary>
    protected static string? getCoolDownString(ItemInfo info) => info.getCoolDown() is not 0 and var milliseconds
        ? TipsStringTable.CoolDown.format((milliseconds / 1000f).ToString("0.00", CultureInfo.InvariantCulture))
        : null;

    protected void setName(string? name, byte quality = (byte)ITEM_QUALITY_TYPE.NORMAL)
    {
        setLine(m_name, name);
        m_name.Color = ItemUIUtils.getItemNameColor(quality);
    }
}
