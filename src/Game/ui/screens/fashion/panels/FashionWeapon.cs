/*
 * Adds a choice of hand to the icon panel. Each hand is a slot of its own, and its button switches
 * to it through changeSlotTpye. The hero must be set before showFashion runs, which show in the
 * base class ensures.
 */
using Engine;
using Engine.Widgets;
using static ProtoC.EQUIP_SLOT_TYPE;
using static ProtoC.FASHION_SLOT_TYPE;

namespace game.ui.uidata.fashion;

/// <summary>Offers weapon looks for one hand at a time. A look must fit the weapon in that hand.</summary>
internal sealed class FashionWeapon : FashionItem
{
    private readonly Grid m_hands;
    private readonly Toggle m_main;
    private readonly Toggle m_assist;

    public FashionWeapon(Node go, Action<UIFashionData?> onSelect) : base(go, onSelect)
    {
        m_hands = go.Need<Grid>("SingleHandleTable");
        m_main = m_hands.Node.OnClick("Main", () => changeSlotTpye(FST_MAINWEAPAON)).Need<Toggle>();
        m_assist = m_hands.Node.OnClick("Assist", () => changeSlotTpye(FST_ASSISTWEAPON)).Need<Toggle>();
    }

    protected override FASHION_SLOT_TYPE showFashion(FASHION_TYPE type)
    {
        // Keeps the hand chosen earlier; the buttons are set up only on the first showing after a
        // reset.
        if (m_slotType != FST_COUNT)
            return m_slotType;
        m_main.Node.Active = m_hero.equip.isEquipActive(EST_MAIN_WEAPON);
        m_assist.Node.Active = m_hero.equip.isEquipActive(EST_ASSISTANT_WEAPON);
        m_hands.Reposition();
        // The main hand is the default, even if neither button is active.
        var hasOnlyOffHand = m_assist.Node.Active && !m_main.Node.Active;
        (hasOnlyOffHand ? m_assist : m_main).Value = true;
        return hasOnlyOffHand ? FST_ASSISTWEAPON : FST_MAINWEAPAON;
    }

    protected override bool checkValid(UIFashionData entry)
    {
        var hand = m_slotType == FST_ASSISTWEAPON ? EST_ASSISTANT_WEAPON : EST_MAIN_WEAPON;
        // An empty hand has no item info, so no look fits it.
        return m_hero.equip.isSlotValid(hand) && entry.checkWeaponFashionValid(m_hero.equip.getEquip(hand)?.getInfo());
    }
}
