/*
 * Shows an item row with its cooldown and, for five item types, a hint. Overrides of setData and
 * Reposition extend what ItemInfoTips does.
 */
using Engine;
using Engine.Widgets;
using static ProtoC.ITEM_TYPE;

namespace game.ui.uidata.bag;

/// <summary>Any kind of item, with a hint for those that can be used.</summary>
public sealed class ItemTips(Node go) : ItemInfoTips<ItemInfo>(go)
{
    private readonly Label m_cooldown = go.Need<Label>("Anchor/Info/cooldown");
    private readonly Widget m_tip = go.Need<Widget>("Anchor/tip");

    protected override void setData(ItemInfo info)
    {
        showInfo(info);
        setLineUnlessEmpty(m_cooldown, getCoolDownString(info));
        showHint(m_tip, (ITEM_TYPE)info.type is IT_SKILL or IT_FASHION or IT_TREASUREMAP or IT_GIFT or IT_OPTGIFT);
    }

    protected override void Reposition()
    {
        // The base call comes first, so the application text is appended before the hint.
        base.Reposition();
        appendFooter(m_tip.Node);
    }
}
