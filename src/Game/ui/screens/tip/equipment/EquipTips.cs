/*
 * Adds to the base equipment tip what surrounds the item's own rows: suit, icon, background
 * colour, prayer line and hint. setData lets BaseEquipTips fill its rows first, then writes these
 * from the same EquipOrigin. Reposition places the hint as a footer.
 */
using brav.vrk.battle.logic.equip;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A piece of equipment with its suit, its prayers and the caller's hint.</summary>
public sealed class EquipTips(Node go) : BaseEquipTips(go)
{
    private readonly Sprite m_quality_bg = go.Need<Sprite>("Anchor/Scroll View/name/bg");
    private readonly Sprite m_weaponIcon = go.Need<Sprite>("Anchor/Scroll View/weaponIcon");
    private readonly SuitDetails m_suitDetails = new(go.Need("Anchor/Scroll View/Info/suitDetails"));
    private readonly Node m_divider3 = go.Need("Anchor/Scroll View/Info/divider3");
    private readonly Label m_tujian = go.Need<Label>("Anchor/Scroll View/Info/tujian");
    private readonly Widget m_tip = go.Need<Widget>("Anchor/Scroll View/tip");
    private readonly Label m_tip_label = go.Need<Label>("Anchor/Scroll View/tip/Label");

    protected override void setData(EquipOrigin origin)
    {
        base.setData(origin);
        var item = origin.m_item;
        m_suitDetails.setData(item.id, origin.m_owner);
        m_divider3.Active = m_suitDetails.isActive();
        m_weaponIcon.SpriteName = EquipIconUtils.getSpriteNameByEquipType((EQUIP_TYPE)item.getInfo().body.equip.type);
        m_quality_bg.Color = ItemUIUtils.getItemNameColor(item) with { A = 0.5f };
        // getPray reads the local player's prayer count, which says nothing about another unit's
        // item.
        if (checkIsMine(origin.m_owner))
            setLineUnlessEmpty(m_tujian, EquipLines.getPray(item.id));
        m_tip_label.Text = origin.tipDesc;
        // A null or empty hint text hides the whole hint widget, not just its label.
        showHint(m_tip, !string.IsNullOrEmpty(origin.tipDesc));
    }

    protected override void Reposition()
    {
        // The base class has to position the rows before the footer can be put after them.
        base.Reposition();
        appendFooter(m_tip.Node);
    }
}
