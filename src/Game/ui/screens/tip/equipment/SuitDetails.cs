using brav.vrk.battle.logic.equip.etc;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.bag;

/// <summary>The block of a tip that shows a suit's pieces and effects. The tip lays it out.</summary>
public sealed class SuitDetails(Node go)
{
    private readonly Label m_name = go.Need<Label>("name");
    private readonly GrowingRows<Sprite> m_icons = new(go.Need("equipIconList"), static (icon, _) => icon.Need<Sprite>());
    private readonly GrowingRows<AbilityInfo> m_abilityInfos = new(go.Need("abilityList"), static (row, _) => new AbilityInfo(row));

    /// <summary>
    /// Shows the suit of an item, highlighting the pieces that the owner wears. Hides the block for an item without a suit.
    /// </summary>
    public void setData(uint itemID, BattleUnit? owner) =>
        updateUI(SuitReader.getInstance().findSuit(itemID), forceActive: false, owner);

    /// <summary>Shows a suit as if all of it were worn.</summary>
    public void setDataBySuitID(uint suitID) =>
        updateUI(SuitReader.getInstance().getItem(suitID), forceActive: true, owner: null);

    public void setActive(bool active) => go.Active = active;

    public bool isActive() => go.Active;

    private static bool isWorn(uint itemID, BattleUnit? owner)
    {
        for (var slot = EQUIP_SLOT_TYPE.EST_HEAD; owner != null && slot <= EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON; slot++)
            if (owner.equip.isSlotValid(slot) && owner.equip.getEquip(slot)?.id == itemID)
                return true;
        return false;
    }

    private void updateUI(SuitInfo? suit, bool forceActive, BattleUnit? owner)
    {
        setActive(suit != null);
        if (suit == null)
            return;
        m_name.Text = suit.name;
        var activeSum = showPieces(suit.equipList, itemID => forceActive || isWorn(itemID, owner));
        // The suit-demand attribute counts as one more worn piece.
        if (activeSum >= 2 && owner?.equip.getEquipItemAttrValueByType(ITEM_ATTR_TYPE.IAT_SUIT_DEMAND) >= 1)
            activeSum++;
        m_abilityInfos.show(suit.effectList, (row, effect) => row.setData(effect, activeSum));
    }

    /// <summary>Returns the number of highlighted pieces.</summary>
    private int showPieces(List<uint> pieces, Func<uint, bool> isLit)
    {
        m_icons.show(pieces, (icon, piece) =>
        {
            var type = (EQUIP_TYPE?)ItemUIUtils.getEquipInfo(piece)?.body.equip.type ?? EQUIP_TYPE.ET_COUNT;
            icon.SpriteName = EquipIconUtils.getSpriteNameByEquipType(type);
            icon.Color = isLit(piece) ? EquipIconUtils.SUITACTIVE : EquipIconUtils.SUITINACTIVE;
        });
        return pieces.Count(isLit);
    }

    private sealed class AbilityInfo(Node go)
    {
        private readonly Label m_requirement = go.Need<Label>("requirement");
        private readonly Label m_desc = go.Need<Label>("desc");

        public void setData(SuitEffect effect, int activeSum)
        {
            var isActive = activeSum >= effect.count;
            var details = BagUIUtils.getAttrDetailList(effect.effectID) ?? [];
            m_requirement.Text = $"({effect.count}{StringTable.getText(")套装：")}";
            m_requirement.Color = isActive ? EquipIconUtils.SUITACTIVE : EquipIconUtils.SUITINACTIVE;
            m_desc.Text = string.Join('\n', details.Select(static detail => BagUIUtils.getRandomAttrString(detail)));
            m_desc.Color = isActive ? Color.White : EquipIconUtils.SUITINACTIVE;
        }
    }
}
